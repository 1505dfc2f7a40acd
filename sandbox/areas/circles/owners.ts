/*
 * Answers the calls for a circle's monthly report and for becoming its owner. The report is
 * computed from its age in months, with the saved contact laid over the fixed result. Checking and
 * applying share eligibility, so both give the same answer, and only applying records anything.
 */
import { refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { riderOf } from '../../data/riders.ts'
import { readerOf } from '../frame/accounts.ts'

/**
 * Reports of the last six months: 1 with goods as prizes, 2 with energy, 3 not passed; all else is refused.
 * Applications by circle: 82 asks for the real-person certification, 83 for the vehicle's, 84 has an owner.
 */
const owner = riderOf(1001)
const contacts = remember(() => new Map<string, object>())
const applied = remember(() => new Set<string>())

/**
 * Local year and month go through Date.UTC, because toISOString prints UTC and a local midnight
 * could fall into the month before. Months below 0 roll back a year: in January a count of 1 gives
 * month -1, last December.
 */
function monthsAgo(count: number) {
  const now = new Date()
  return new Date(Date.UTC(now.getFullYear(), now.getMonth() - count)).toISOString().slice(0, 7)
}

const goods = [
  {
    awardName: '四季骑行手套 碳纤维护壳 可触屏',
    awardPic: '/static/img/goods/glove.png',
    awardNum: 1,
    awardPrice: 199,
  },
  { awardName: 'Velorn圈主纪念头盔', awardPic: '/static/img/goods/helmet.png', awardNum: 1, awardPrice: 459 },
]

const results: Record<string, object> = {
  1: { assessResult: 1, assessResultDesc: '优秀', dezurHoopAwardConfigVOList: goods },
  2: { assessResult: '3', assessResultDesc: '合格', dezurHoopAwardConfigVOList: [{ energy: 5000 }] },
  3: { assessResult: 4, assessResultDesc: '未达标' },
}

const who = { userAvatar: owner.avatar, userName: owner.nickname, hoopName: '成都骑士圈' }

/**
 * The numbers are the answers of eligibility; a circle not listed here, such as 81, gets 0 and may
 * apply.
 */
const lacking: Record<string, number> = { 82: 1, 83: 2 }

function eligibility(call: Call, hoopId: string) {
  if (!readerOf(call)) return refuse(401, '请先登录')
  if (hoopId === '84') return refuse(403, '该圈子已有圈主')
  return applied(call).has(hoopId) ? refuse(409, '申请正在审核中，请耐心等待') : (lacking[hoopId] ?? 0)
}

export const calls: Area = {
  'GET web/fetchCircleMonthlyReport': call => {
    const { id, businessDate = monthsAgo(1) } = call.query
    // Only an exact year-month of the last six matches, so the current month has no report. The
    // age then drives the figures: 28 active days and a rate of 96% at age 1, 23 and 86% at age 6.
    const age = [1, 2, 3, 4, 5, 6].find(count => monthsAgo(count) === businessDate)
    if (!age || !results[id]) return refuse(404, '该月暂无月报')
    return {
      ...who,
      ...results[id],
      ...contacts(call).get(id),
      businessDate,
      activeCnt: 29 - age,
      operateCnt: 140 - age * 9,
      rejectOperateCnt: age + 1,
      operateRateStr: `${98 - age * 2}%`,
      newUserCount: 360 - age * 31,
      likeCnt: 5200 - age * 417,
      commentCnt: 1400 - age * 88,
      contentCnt: 420 - age * 23,
    }
  },
  'GET web/fetchCircleReportFallback': () => who,
  'POST web/updateCircleContact': call => {
    if (!readerOf(call)) return refuse(401, '请先登录')
    // Kept under the report's id, so it shows in the reports of every month.
    contacts(call).set(String(call.body.id), { address: call.body.address, phoneInfo: call.body.phoneInfo })
    return null
  },

  'GET web/checkCircleLeaderEligibility': call => eligibility(call, call.query.hoopId),
  'POST web/applyCircleLeader': call => {
    const hoopId = String(call.body.hoopId)
    const answer = eligibility(call, hoopId)
    // Codes 1 and 2 and refusals are not 0 and leave no record. The first application still
    // answers 0, as the check ran before the add; a second one is refused with 409.
    if (answer === 0) applied(call).add(hoopId)
    return answer
  },
}

const inApp = { as: 'android', loggedIn: true } as const

export const examples: Example[] = [
  { address: '/circle-monthly-active?id=1', shows: '实物奖品', ...inApp },
  { address: '/circle-monthly-active?id=2', shows: '能量奖品' },
  { address: '/circle-monthly-active?id=3', shows: '未达标', ...inApp },
  { address: '/leader-explain?id=81&name=成都骑士圈', shows: '可以申请', ...inApp },
  { address: '/leader-explain?id=82&name=新手上路', shows: '需要实人认证', ...inApp },
  { address: '/leader-apply?id=81&name=成都骑士圈', shows: '申请表', ...inApp },
]
