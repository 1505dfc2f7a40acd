/*
 * Simulates the patrol officers' desk, where used vehicles are checked. One remembered desk holds
 * the counters and the patrols, newest first. Pulling an exclusive task puts a patrol with a
 * deadline in front; submitting a result or reporting the listing closes it through finish, and
 * the next pull closes one that has lapsed. At most one patrol is under way at a time, and the
 * figures and lists are worked out from the desk on request.
 */
import { refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { listingOf, listings } from '../../data/listings.ts'
import { readerOf } from '../frame/accounts.ts'
import { inApp } from './applications.ts'

/**
 * "rider" is a formal patrol officer, "weilan" is not. Exclusive tasks come in this order: 5001 with 72 hours,
 * 5002 with 20 seconds, 5003 which is sold, 5005; then nothing is left. Three common patrols reach the day's limit.
 */
const hour = 3_600_000
/**
 * Handed out strictly from front to back, with desk.pulled as the position. The time is how long
 * the officer has.
 */
const queue = [
  { id: 5001, time: 72 * hour },
  { id: 5002, time: 20_000 },
  { id: 5003, time: 72 * hour },
  { id: 5005, time: 72 * hour },
]

/**
 * Dealt out in turn to the generated patrols. Reports with adminCheck 0, 1 and 2 all occur, so the
 * lists show each result.
 */
const outcomes = [
  { issue: 1, adminCheck: 1, report: { reportType: 4, notCompliant: 103, eventDesc: '标价8800，卖家说那只是首付。' } },
  { issue: 2 },
  { issue: 1, adminCheck: 0, report: { reportType: 2, notCompliant: 8, notCompliantDesc: '存在联系方式' } },
  { issue: 4 },
  { issue: 1, adminCheck: 2, report: { reportType: 2, notCompliant: 105, eventDesc: '卖家说车已经卖了。' } },
]

/**
 * One check of a listing, finished or still running. The optional fields tell the two apart: a
 * running one has endsAt and no result yet.
 */
interface Patrol {
  id: number
  type: number
  /**
   * Only the id is kept; the listing is looked up anew for each answer.
   */
  listingId: number
  checkTime: number
  /** Set while the patrol is under way. */
  endsAt?: number
  /**
   * 1 stands for a reported listing. Submitting gives 2, or 4 when a resultType is sent, and a
   * patrol that lapses or whose listing goes off sale gets 4 too.
   */
  issue?: number
  /**
   * Comes with issue 1 only: a fresh report starts at 0, and the monthly figures count 1 as
   * effective.
   */
  adminCheck?: number
  report?: unknown
}

/**
 * Generated ids run from 700 down to 631, and pulled ones start at 801, so they never meet. At
 * least 81 listings are needed, as the first eleven are passed over. Ten minutes into a month, the
 * patrol with index 15 would fall into the previous one; the maximum lifts it to the month's first
 * moment.
 */
const deskOf = remember(() => ({
  pulled: 0,
  commonPulls: 0,
  patrols: Array.from({ length: 70 }, (_, index): Patrol => ({
    id: 700 - index,
    type: index % 6 === 5 ? 1 : 0,
    listingId: listings[index + 11].id,
    // The first 24 are of this month, also in its first minutes.
    checkTime: index < 24 ? Math.max(monthBegan(), Date.now() - index * 60_000) : Date.now() - (index - 23) * 70 * hour,
    ...outcomes[index % outcomes.length],
  })),
}))

/**
 * Goes by endsAt being set, not by the time left. A patrol past its deadline is still found here,
 * with a countdown of 0, until it is finished or the next pull closes it.
 */
const underWay = (call: Call) => deskOf(call).patrols.find(({ endsAt }) => endsAt)
const timeLeft = (patrol?: Patrol) => Math.max(0, (patrol?.endsAt ?? 0) - Date.now())
/**
 * A listing that cannot be found gives undefined, which is not 0, and so counts as off sale.
 */
const isOnSale = (call: Call, id: unknown) => listingOf(call, id)?.ifSell === 0

/**
 * Gives the local year and month, such as "2024-05", the form in which the pages ask for a month.
 */
export const monthOf = (time: number) => new Date(time).toLocaleDateString('sv').slice(0, 7)
/**
 * The default is evaluated at each call, so it follows the calendar. It uses local time like
 * monthOf, so both agree on where a month begins.
 */
export const monthBegan = (now = new Date()) => new Date(now.getFullYear(), now.getMonth()).getTime()

/**
 * Closes the running patrol with the given outcome. Null means it was recorded and undefined that
 * the checkId is not that of the running patrol; the submit call tells them apart with a strict
 * comparison, as a loose one would treat both alike.
 */
function finish(call: Call, outcome: Partial<Patrol>) {
  const patrol = underWay(call)
  if (!patrol || patrol.id !== Number(call.body.checkId)) return undefined
  // Clearing endsAt is what ends the patrol; otherwise underWay would go on finding it and block
  // the next one.
  Object.assign(patrol, { endsAt: undefined, ...outcome })
  return null
}

function pullExclusive(call: Call) {
  const desk = deskOf(call)
  const current = underWay(call)
  // Pulling again during a patrol returns the same one and does not use up the queue.
  if (current && timeLeft(current) && isOnSale(call, current.listingId)) return current
  // Closes the old patrol before a new one is added, which keeps a single one under way. With
  // 5002, this happens on the first pull after its 20 seconds.
  if (current) Object.assign(current, { endsAt: undefined, issue: 4 })
  if (desk.pulled === queue.length) return undefined
  // The counter moves on here, so the id below already uses the new value: the first patrol is
  // 801, the second 802.
  const { id, time } = queue[desk.pulled++]
  desk.patrols.unshift({
    id: 800 + desk.pulled,
    type: 1,
    listingId: id,
    checkTime: Date.now(),
    endsAt: Date.now() + time,
  })
  return desk.patrols[0]
}

const base = 'transaction/user/check'

export const calls: Area = {
  // The fixed starting figures have the calls so far added: 47 common patrols plus three pulls
  // make the 50 of the day's limit. Pulled exclusive tasks count towards the day and the month
  // alike.
  [`GET ${base}/car/data/info`](call: Call) {
    const { pulled, commonPulls, patrols } = deskOf(call)
    const current = underWay(call)
    // Counts reported patrols of the current month only, so a report filed through sharedCalls
    // raises monthReport at once, but not monthEffectiveReport.
    const reports = patrols.filter(({ issue, checkTime }) => issue === 1 && monthOf(checkTime) === monthOf(Date.now()))
    return {
      todayCheckNum: 47 + commonPulls + pulled,
      monthCheckNum: 326 + commonPulls + pulled,
      monthEffectiveReport: reports.filter(({ adminCheck }) => adminCheck === 1).length,
      monthReport: reports.length,
      commonTaskEnergy: 5000,
      commonTaskNum: 47 + commonPulls,
      commonTaskDayTotalNum: 50,
      advanceTaskEnergy: 5000,
      advanceTaskNum: pulled,
      advanceTaskDayTotalNum: 5,
      advanceTaskToMonthNum: pulled,
      advanceTaskMonthTotalNum: 5,
      isFormalCheck: readerOf(call)?.uid === 1001,
      waitCheck: Boolean(current),
      countDown: timeLeft(current),
      secondHandCarId: current?.listingId,
      checkFlag: 1,
    }
  },
  [`POST ${base}/car/pull`](call: Call) {
    deskOf(call).commonPulls++
    return null
  },
  // The listing's fields are spread first, so that the two ids of the patrol win over fields of
  // the same name.
  [`POST ${base}/task/pull`](call: Call) {
    const patrol = pullExclusive(call)
    if (!patrol) return refuse(8006, '暂无可巡查机器人')
    return { ...listingOf(call, patrol.listingId), secondHandCarId: patrol.listingId, checkId: patrol.id }
  },
  [`POST ${base}/task/checkCarStatus`]: (call: Call) =>
    isOnSale(call, call.body.secondHandCarId) ? null : refuse(1, '车源已下架'),
  [`POST ${base}/car/submit`]: (call: Call) =>
    finish(call, { issue: call.body.resultType ? 4 : 2 }) === null ? null : refuse(1, '巡查任务已结束'),
  [`GET ${base}/car/list`](call: Call) {
    const { type, checkDate, page, limit } = call.query
    // Pages count from 1: page 2 with a limit of 20 ends at 40 and takes the rows 20 to 39.
    const end = Number(page) * Number(limit)
    // Type 1 are the exclusive patrols and 0 the common ones. A checkStatus of 1 marks the one
    // still running. Ids divisible by 7, such as 700, show a balance payment of 6000, the others
    // 0.
    const listData = deskOf(call)
      .patrols.filter(patrol => patrol.type === Number(type) && monthOf(patrol.checkTime) === checkDate)
      .slice(end - Number(limit), end)
      .map(patrol => ({
        ...patrol,
        checkStatus: patrol.endsAt ? 1 : 2,
        dezurCheckCarInfoVO: { ...listingOf(call, patrol.listingId), carBalancePayment: patrol.id % 7 ? 0 : 6000 },
      }))
    return { listData }
  },
  // Patrols closed without a report answer with an undefined reportDetailVO.
  [`GET ${base}/car/detail`]: (call: Call) => ({
    reportDetailVO: deskOf(call).patrols.find(({ id }) => id === Number(call.query.checkId))?.report,
  }),
  [`GET ${base}/car/information/list`]: () => ({
    listData: ['新手巡查官入门', '如何识别低价引流', '常见的水车黑话', '举报凭证怎么截图'].map((title, index) => ({
      title,
      file: JSON.stringify([{ name: `${title}.pdf`, url: `/static/patrol-course-${index + 1}.pdf` }]),
    })),
  }),
}

/** By position: the patrol school, and what the host opens. */
const adverts = [
  { id: 9010, coverImage: '/static/img/adverts/patrol-school.png', linkUrl: '/inspector/inspect-school' },
  { id: 9011, coverImage: '/static/img/adverts/helmets.png', linkUrl: '/static/download.html' },
].map(advert => ({ ...advert, advertPlat: 'own' }))

/**
 * Reporting a listing is the other way to finish a patrol, and its details are stored for the
 * detail call above. Adverts are answered for page 241 alone, with position 1 being the patrol
 * school.
 */
export const sharedCalls: Area = {
  'POST forum/public/motorthreadController/action-20061': call =>
    finish(call, { issue: 1, adminCheck: 0, report: call.body.reportDetailDTO }),
  'GET web/fetchAdverts': ({ query: { clientPage, position } }) =>
    clientPage === '241' ? [adverts[Number(position) - 1]] : undefined,
}

export const examples: Example[] = [
  { address: '/inspector/mission-center', shows: '巡查官任务中心', ...inApp },
  { address: '/inspector/mission-center', shows: '巡查官任务中心，未登录' },
  { address: '/inspector/task-description?source=0', shows: '普通巡查任务说明', ...inApp },
  { address: '/inspector/task-description?source=1', shows: '专属巡查任务说明', ...inApp },
  { address: '/inspector/task-description?source=1&isDetails=1', shows: '巡查中的任务指引', ...inApp },
  { address: '/inspector/inspect-car-source', shows: '巡查车源', ...inApp },
  { address: '/inspector/inspect-school', shows: '巡查学堂', ...inApp },
  { address: '/inspector/inspector-notice', shows: '巡查官须知', ...inApp },
]
