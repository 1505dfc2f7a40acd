/*
 * Answers the partner's side of the inspection service: the catalogue, phones, prices and the
 * reading and changing of orders. Handlers are written with short paths and return bare data. On
 * export each one gets its path prefix and a guard that checks the token and wraps the result.
 * Orders and phones are the same lists the main API uses, so a change made on one side shows on
 * the other.
 */
import { file, refuse, Whole, type Area, type Call, type Handler } from '../../call.ts'
import { modelOf } from '../../data/vehicles.ts'
import { brandGroups, cityGroups, deepSchemeKeyOf, schemeOf, seriesOf, stores, storesNear } from './catalogue.ts'
import { ordersOf, phoneRow, phonesOf, type Order } from './orders.ts'

/** Every number gets this code, except 13700000000, which gets none. */
const sentCode = '1234'
const blockedNumber = '13700000000'

/**
 * The main API gives this out at login and expects it back in the body, whereas the calls here
 * expect it in the authorization header.
 */
export const partnerToken = 'token-of-partner'

/**
 * Looks the order up before the handler runs, so handlers can count on having one. The number may
 * come from the path, the query or the body, in that order, and only a missing value passes on to
 * the next.
 */
function withOrder(handle: (order: Order) => unknown): Handler {
  return call => {
    const number = call.params.number ?? call.query.checkOrderNo ?? call.body.checkOrderNo
    const order = ordersOf(call).find(({ checkOrderNo }) => checkOrderNo === number)
    return order ? handle(order) : refuse(404, '订单不存在')
  }
}

const schemeAsked = ({ params }: Call) => schemeOf(params.key) ?? refuse(404, '检测套餐不存在')

/**
 * Pages count from 1. With 23 rows and a size of 10, page 3 takes rows 20 to 22 and pages is 3. A
 * page past the end has an empty list but the right total.
 */
function pageOf<Row>(rows: Row[], pageNum: number, pageSize: number) {
  const list = rows.slice((pageNum - 1) * pageSize, pageNum * pageSize)
  return { list, total: rows.length, pageNum, pageSize, pages: Math.ceil(rows.length / pageSize) }
}

const partner: Area = {
  'GET /center/city/label-group': () => cityGroups,
  'GET /center/brand/group': () => brandGroups,
  'GET /center/series/label': ({ query }) => seriesOf(query.brandId),
  'GET /check-org/page': ({ query }) => pageOf(storesNear(query.location), 1, 3),
  'GET /check-org/points': () => stores,
  'GET /scheme/:key': schemeAsked,
  'GET /scheme/info/:key': schemeAsked,
  'POST /order/check/pre-price': ({ body }) => {
    // An unknown model counts as price 0 and so leads to package 10003.
    const newSchemeKey = deepSchemeKeyOf(modelOf(body.seriesId)?.price ?? 0)
    // Only the deep packages depend on the price. For a vehicle at 45,000 the key 10003 gives
    // newSchemeKey 10004, while 10004 or a basic package gives null.
    return Number(body.schemeKey) >= 10003 && Number(body.schemeKey) !== newSchemeKey ? { newSchemeKey } : null
  },

  'GET /center/phone/list': call => phonesOf(call).map(phoneRow),
  'GET /get/captcha': ({ query }) => (query.phoneNumber === blockedNumber ? refuse(500, '短信发送失败') : null),
  'POST /check/captcha': call => {
    // The comparison is strict, so the code must arrive as text.
    if (call.body.captcha !== sentCode) return refuse(500, '验证码错误')
    const phones = phonesOf(call)
    // The id is worked out before the phone is added: with one phone in the list the new one gets
    // 72. Ids stay unique as long as phones are not removed.
    phones.unshift({ phoneId: 71 + phones.length, phone: String(call.body.phoneNumber) })
    return phoneRow(phones[0])
  },

  'GET /order/check/page': call => pageOf(ordersOf(call), Number(call.query.pageNum), Number(call.query.pageSize)),
  'GET /order/check/:number': withOrder(order => order),
  'GET /report/info': withOrder(({ reportNo }) => ({ reportNo })),
  'GET /order/check/pay-info/:number': withOrder(({ orderPrice, payFinishTime, quoteExpireTime }) => ({
    orderPrice,
    payFinishTime,
    payState: payFinishTime ? 3 : 1,
    expireTime: quoteExpireTime,
  })),
  // Urging finishes the fee calculation, or the refund.
  'PUT /order/check/urgent/:number': withOrder(order => {
    // State 11 becomes 21 and 41 becomes 53. Other states have no entry and stay as they are.
    order.userOrderState = { 11: 21, 41: 53 }[order.userOrderState] ?? order.userOrderState
  }),
  'PUT /order/check/cancel-revoke/:number': withOrder(order => {
    // Only a refund still in progress can be taken back, which makes the order a paid one again.
    if (order.userOrderState !== 41) return refuse(500, '退款已完成，无法恢复')
    order.userOrderState = 31
  }),
  'PUT /order/check/appraise': withOrder(order => {
    // An order can be rated once; the flag is what blocks a second rating.
    if (order.isRated) return refuse(500, '该订单已评价')
    order.isRated = true
  }),
}

/** The partner wants its own bearer token, must never see the app's, and answers code 200 for success. */
function guarded(handler: Handler): Handler {
  return call => {
    // A call that carries the app's token is refused even when its partner token is right.
    if (call.token || call.headers.authorization !== `Bearer ${partnerToken}`) return refuse(401, '登录已过期')
    // The result is not awaited, so handlers in this table have to return their data directly, not
    // as a promise.
    const data = handler(call)
    // A Whole is a finished answer and passes unchanged; other data goes into the envelope.
    return data instanceof Whole ? data : file({ code: 200, msg: '', data })
  }
}

/**
 * Only the first space is replaced, the one after the method: GET /scheme/:key becomes GET
 * /proc-open/scheme/:key.
 */
export const calls: Area = Object.fromEntries(
  Object.entries(partner).map(([call, handler]) => [call.replace(' ', ' /proc-open'), guarded(handler)]),
)
