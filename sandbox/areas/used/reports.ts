/*
 * Answers the sending of a report about a used vehicle and lists the pages around it, one for each
 * report type plus an unknown one. The login is checked before the listing, so a visitor without
 * one gets 401 even for 5003.
 */
import { refuse, type Area, type Example } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'

/** Refused: a report without a login, and one about the sold listing 5003. */
export const calls: Area = {
  'POST forum/public/motorthreadController/action-20061': call => {
    if (!readerOf(call)) return refuse(401, '请登录后再举报')
    // `Number` lets the id come as form text or as a JSON number. Null is the payload of an
    // accepted report.
    return Number(call.body.relatedid) === 5003 ? refuse(5201, '你已举报过该车源，请等待处理') : null
  },
}

const inApp = { as: 'android', loggedIn: true } as const
const wizard = (type: number, usedCarId = 5001) => `/used-car-report-detail?type=${type}&usedCarId=${usedCarId}`

export const examples: Example[] = [
  { address: '/used-car-report/5001', shows: '举报中心', ...inApp },
  { address: wizard(1), shows: '诈骗及交易纠纷举报', ...inApp },
  { address: wizard(2), shows: '虚假车源举报', as: 'ios', loggedIn: true },
  { address: wizard(3, 5003), shows: '违法违规举报，提交被拒绝', ...inApp },
  { address: wizard(4), shows: '滥发信息举报（浏览器）', loggedIn: true },
  { address: wizard(9), shows: '未知的举报类型', ...inApp },
  {
    address:
      '/used-car-inspection-report?type=2&usedCarId=5001&checkId=71&snapshotPic=/static/img/assets/report/example-listing.png',
    shows: '车源举报，带截图',
    ...inApp,
  },
  { address: '/used-car-refund-announcement', shows: '二手车订单退款公告', ...inApp },
]
