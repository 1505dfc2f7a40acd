/*
 * Answers the calls of the main API that change inspection orders. A logged-in reader first
 * fetches the partner token, and creating, cancelling and paying then require it in the body.
 * Paying only hands out a payment number; a separate call with that number marks the order as
 * paid. The orders come from ordersOf, which partner-api.ts reads too, and are changed in place.
 */
import { refuse, type Area, type Call, type Handler } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'
import { nextNumber } from '../orders/book.ts'
import { minutesFromNow, orderOf, ordersOf, phonesOf } from './orders.ts'
import { partnerToken } from './partner-api.ts'

const base = 'POST transaction/dezurSecondHandCarHvTestController'
const closedStore = 304
/** A door visit in Hangzhou has a fixed fee, so its order can be paid at once. */
const cityWithFixedFee = '330100'

const orderAsked = (call: Call) => ordersOf(call).find(({ checkOrderNo }) => checkOrderNo === call.body.checkOrderNo)

/**
 * The token is compared before the handler runs, so a refused call changes no order.
 */
const withPartnerToken =
  (handle: Handler): Handler =>
  call =>
    call.body.token === partnerToken ? handle(call) : refuse(401, '登录已过期')

export const calls: Area = {
  [`${base}/auth/mobile/login`]: call =>
    readerOf(call) ? { token: partnerToken, expiresIn: 120 } : refuse(401, '请重新登录'),

  [`${base}/order/create/hv/order`]: withPartnerToken(call => {
    const { body } = call
    if (Number(body.orgId) === closedStore) return refuse(1, '该门店暂未开放预约')
    const orders = ordersOf(call)
    const numbers = orders.map(({ checkOrderNo }) => checkOrderNo)
    // The id must match strictly as a number; otherwise the mobile from the form is used.
    const phone = phonesOf(call).find(({ phoneId }) => phoneId === body.userPhoneId)?.phone ?? String(body.mobile)
    const order = orderOf(`HV${nextNumber(numbers, 1101)}`, body, phone)
    // orderOf gives a door visit state 11, to wait for its fee. This skips that wait, while an
    // order for a store is at 21 already.
    if (body.cityCode === cityWithFixedFee) order.userOrderState = 21
    // New orders go to the front, so the first page of the list shows them.
    orders.unshift(order)
    return { checkOrderNo: order.checkOrderNo, userOrderState: order.userOrderState }
  }),

  [`${base}/order/check/cancel`]: withPartnerToken(call => {
    const order = orderAsked(call)
    // States above 31 are already being refunded, finished or cancelled.
    if (!order || order.userOrderState > 31) return refuse(1, '当前订单不可取消')
    const now = minutesFromNow(0)
    // A paid order goes to 41 and waits for its refund, while an unpaid one is cancelled at once
    // with 52.
    const isPaid = order.userOrderState === 31
    Object.assign(
      order,
      isPaid ? { userOrderState: 41, cancelSubmitTime: now } : { userOrderState: 52, cancelTime: now },
    )
    return null
  }),

  [`${base}/order/pay`]: withPartnerToken(call => {
    const order = orderAsked(call)
    // Comparing the texts works because their fixed form, year first, sorts by time. An unknown
    // order fails the first test and is refused like an expired one.
    const isPayable = order?.userOrderState === 21 && order.quoteExpireTime > minutesFromNow(0)
    return isPayable ? { orderNum: `PAY-${order.checkOrderNo}` } : refuse(1, '订单已超时，请重新下单')
  }),
}

/** Ways of different channels may share a code. */
const payWays = [
  { channelCode: 1, wayCode: 11, wayName: '微信支付', logo: '/static/img/inspection/pay/wx.png' },
  { channelCode: 2, wayCode: 11, wayName: '支付宝支付', logo: '/static/img/inspection/pay/ali.png' },
]

/**
 * These calls do without the partner token, unlike those above.
 */
export const sharedCalls: Area = {
  'GET pirate/unite/order/pay/payWays': ({ query }) => (query.appId === '28' ? payWays : undefined),
  'POST stand-in/paid': call => {
    // The number is the one order/pay gave: PAY-HV1002 finds HV1002. Without a match the answer is
    // undefined.
    const order = ordersOf(call).find(({ checkOrderNo }) => `PAY-${checkOrderNo}` === call.body.orderNumber)
    return order && Object.assign(order, { userOrderState: 31, payFinishTime: minutesFromNow(0) })
  },
}
