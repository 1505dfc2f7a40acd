/*
 * Supplies the city officer's task centre: totals, monthly tasks, task records, activities and
 * shop visits. Records and past visits are generated once at load by cycling through short lists,
 * so their times count from that moment. The visits call also reads the state kept by the
 * merchants' shop calls, which is how a report handed in there appears here.
 */
import { page, refuse, type Area, type Example } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'
import { visits } from '../merchants/shops.ts'
import { shops } from '../vehicles/dealers.ts'
import { inApp } from './applications.ts'
import { monthBegan, monthOf } from './patrol.ts'

const day = 86_400_000
const places = ['环太湖', '淀山湖', '莫干山', '滴水湖', '四明山', '崇明东滩', '佘山']
/**
 * Wraps around after the seventh place, so any index from 0 upwards gives a name.
 */
const placeAt = (index: number) => places[index % places.length]
const coverAt = (index: number) => `/static/img/article/ride-${index}.jpg`

/** Auditors write addresses that no line is long enough for. */
const unclear = '图片不够清晰，请参考https://help.velorn.example/officers/how_to_take_clear_pictures_of_a_route'

/** The first 45 are of this month, whatever its day. */
const records = Array.from({ length: 90 }, (_, index) => {
  // Out of five records in a row one has status 0, three have 1 and one has 2. Status 1 earns the
  // energy, and 2 carries the reason.
  const auditStatus = [0, 1, 1, 2, 1][index % 5]
  // Older records step back two days at a time from the start of the month: index 45 lies 2 days
  // before it, index 46 lies 4, and the last one 90. None of them can slip into the current month.
  return {
    createTime: index < 45 ? Date.now() : monthBegan() - (index - 44) * 2 * day,
    auditStatus,
    auditReason: auditStatus === 2 ? unclear : undefined,
    cover: index % 7 === 6 ? undefined : coverAt(index),
    taskName: placeAt(index) + ['一日骑行线路', '观景台', '周末约骑'][index % 3],
    taskEnergy: auditStatus === 1 ? 2000 : 0,
    taskType: (index % 3) + 1,
    businessId: 400 + index,
  }
})

const activities = Array.from({ length: 14 }, (_, index) => ({
  activityId: 71 + index,
  cover: coverAt(index),
  activityName: `周末${placeAt(index)}骑行`,
}))

/**
 * Keeps the shop's own fields and adds the names the page reads. Statuses run 1, 2, 3, 1, and only
 * the first two visits have a task type. The visits lie 3, 6, 9 and 12 days back.
 */
const pastVisits = shops.slice(0, 4).map((shop, index) => ({
  ...shop,
  shopLogo: shop.logo,
  provinceName: shop.province,
  cityName: shop.city,
  shopAddress: shop.addr,
  createTime: Date.now() - (index + 1) * 3 * day,
  status: (index % 3) + 1,
  taskType: [1, 4][index],
  failReason: unclear,
}))

export const calls: Area = {
  'GET web/fetchCityTaskStats'(call) {
    // The empty object lets the destructuring work when nobody is logged in; username is then
    // undefined, which leads to the refusal.
    const { avatar, username, province, city } = readerOf(call) ?? {}
    return username
      ? { taskNum: 30, completeNum: 18, energy: 36_000, user: { avatar, username, province, city } }
      : refuse(401, '请先登录')
  },
  'GET web/fetchCityMonthTasks': () => [
    { id: 1, taskName: '发布优质骑行线路', taskType: 1, energy: 2000, completeNum: 6, taskNum: 8 },
    { id: 2, taskName: '发布本地打卡点', taskType: 2, energy: 1000, completeNum: 6, taskNum: 6 },
    { id: 3, taskName: '组织约骑行并上传活动图', taskType: 3, energy: 5000, taskNum: 2 },
  ],
  'GET web/fetchCityTaskRecords'(call) {
    const { taskType, businessDate } = call.query
    // businessDate must be text like "2024-05", as monthOf writes it; without it no record
    // matches. A missing taskType lets all types through.
    return page(
      records.filter(
        row => monthOf(row.createTime) === businessDate && (!taskType || row.taskType === Number(taskType)),
      ),
      call,
    )
  },
  'GET web/fetchPartActivities': call => page(activities, call),
  'GET web/fetchMyExploreRecords': call => [
    ...visits(call).reports.map(report => ({ ...report, shopAddress: report.locationAddress, status: 1 })),
    ...pastVisits,
  ],
  'GET web/fetchNearbyShops': () => ({
    shopName: shops
      .slice(0, 7)
      .map(({ shopName }) => shopName)
      .join('、'),
  }),
}

export const examples: Example[] = [
  { address: '/city-entrance', shows: '城市官任务中心', ...inApp },
  { address: '/part-activity-list', shows: '选择约骑行活动', ...inApp },
  { address: '/my-city-list', shows: '我的探店记录', ...inApp },
  { address: '/my-city-list', shows: '我的探店记录（浏览器）' },
  { address: '/new-merchant-submission', shows: '新商家提交', ...inApp },
]
