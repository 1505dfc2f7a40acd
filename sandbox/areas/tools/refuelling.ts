/*
 * Answers the calls of the refuelling pages: station details, a payment code, past records, error
 * reports and the partner's payment page. Stations and records are fixed data made at load, while
 * the reported shops are remembered between calls.
 */
import { html, refuse, remember, type Area, type Example } from '../../call.ts'
import { asText } from '../../drawings/svg.ts'

/**
 * The station 8902 does without this helper, so that its grade has no guns.
 */
const grade = (oilNo: number, guns: number[]) => ({
  oilNo,
  oilName: `${oilNo}#`,
  gunNos: guns.map(gunNo => ({ gunNo })),
})

/** By shop id. */
const stations: Record<string, object> = {
  8901: {
    shopName: '远航能源龙阳路加油站',
    logo: '/static/img/brand/station-1.png',
    oilPriceList: [grade(0, [11, 12]), grade(92, [1, 2, 3, 4, 7]), grade(95, [5, 6, 8, 9]), grade(98, [10])],
  },
  8902: { shopName: '青山服务区加油站', oilPriceList: [{ oilNo: 92, oilName: '92#' }] },
}

const stationNames = ['远航能源龙阳路加油站', '青山服务区加油站', '通达石化沪青平公路朱家角第二加油站（往市区方向）']

/**
 * Records are 9 days apart, the newest an hour old. Every seventh is refunded, starting with index
 * 3. Every fifth has a code if it was paid, so index 10, which is refunded, has none. Amounts run
 * from 48.00 up; index 1 gives 48 + 13.7, or 61.70.
 */
const records = Array.from({ length: 43 }, (_, at) => {
  const orderTime = Date.now() - (at * 9 * 24 + 1) * 3_600_000
  const orderStatusName = at % 7 === 3 ? '已退款' : '已支付'
  return {
    gasName: stationNames[at % 3],
    orderStatusName,
    orderTime,
    payTime: orderTime + 120_000,
    amountPay: (48 + ((at * 137) % 500) / 10).toFixed(2),
    qrCode4PetroChina: at % 5 === 0 && orderStatusName === '已支付' ? `HX-2026-${880001 + at}` : '',
  }
})

const reportedShops = remember(() => new Set<unknown>())

export const calls: Area = {
  'GET carport/business/lbs/gas/up': ({ query }) => stations[query.shopId] ?? refuse(1005, '加油站不存在'),
  'GET carport/business/lbs/getAuthCode': ({ query }) =>
    query.phone ? 'one-time/code' : refuse(1001, '请先绑定手机号'),
  'GET carport/business/lbs/record': ({ query: { phone, pageIndex, pageSize } }) => {
    // Pages count from 1: page 3 with 20 rows ends at 60, so it holds the last 3 of the 43
    // records. Without a phone number the answer is null, not an empty list.
    const end = Number(pageIndex) * Number(pageSize)
    return phone ? records.slice(end - Number(pageSize), end) : null
  },
  'POST carport/business/shop/user/feedback': call => {
    // The first report of a shop is stored and answered with null, the next one refused. The set
    // compares strictly, so the id must come in the same type each time.
    if (reportedShops(call).has(call.body.shopId)) return refuse(1006, '您已提交过报错，我们正在核实')
    reportedShops(call).add(call.body.shopId)
    return null
  },
  'GET /refuel-partner/redirection/todo': ({ query: { gasId = '', gunNo = '' } }) =>
    html(
      `<!doctype html><meta charset="utf-8"><meta name="viewport" content="width=device-width"><title>加油付款</title>
      <body style="padding:30vh 24px;font-family:sans-serif;text-align:center">
      <h1>加油合作方付款页</h1><p>油站 ${asText(gasId)} · ${asText(gunNo)}号枪</p>`,
    ),
}

const station = '/gas_station/refueling_detail?gasId=YH001&shopId='

export const examples: Example[] = [
  { address: station + '8901&oilNo=95', shows: '加油站', as: 'android', loggedIn: true },
  { address: station + '8902', shows: '没有图片和油枪' },
  { address: station + '1', shows: '加油站不存在' },
  { address: '/gas_station/refueling-record', shows: '加油记录', as: 'ios', loggedIn: true },
  { address: '/gas_station/refueling-record', shows: '没有记录' },
  { address: '/gas_station/merchant-error?id=8901', shows: '加油站报错', as: 'android', loggedIn: true },
  { address: '/gas_station/refueling_list', shows: '加油服务已暂停' },
]
