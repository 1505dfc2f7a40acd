import { heedingPayment, placedOrders } from '@/frame/paid-orders'
import { answerOf, apiBase, httpClient, read, rowsOf } from '@/frame/server'
import { readerId } from '@/frame/session'
import { pageOfOrders } from '../api'
import { readGoods } from '../goods/api'
import { chargesEnergy } from '../goods/kinds'
import { payDeadline } from '../payment/methods'

/** The order states that pages act on. */
export const MallOrderStatus = {
  groupFailed: -5,
  cancelled: -4,
  unpaid: 0,
  paid: 1,
  shipped: 2,
  received: 3,
  finished: 4,
} as const

const addressOf = (path: string, ...values: read.Id[]) =>
  apiBase.ACTIVITYMALL + [path, ...values.map(encodeURIComponent)].join('/')

function readRefund(value: unknown) {
  const refund = read.record(value)
  return { cents: read.cents(refund.refundPrice), startedAt: read.time(refund.refundDate) }
}

function readFields(payload: unknown) {
  const order = read.record(payload)
  const goods = read.list(order.orderGoods, readGoods)
  const delivery = read.record(order.deliveryInfo)
  const orderCode = read.asSent(order.orderCode)
  const createdAt = read.time(order.createTime)
  return {
    orderId: read.asSent(order.orderId),
    orderCode,
    /** A `MallOrderStatus`. An order without one must not read as unpaid, which is 0. */
    status: read.number(order.orderStatus, NaN),
    orderType: read.number(order.orderType),
    isGroupBuy: read.number(order.category) === 2,
    /** Placed and paid at the outside hosted mall. */
    isHosted: read.number(order.category) === 3,
    isTopUp: read.number(goods[0]?.record.orderCategory) === 1,
    isDelivered: read.number(order.goodsType) !== 2,
    groupId: read.id(order.groupId),
    goods,
    coins: read.number(order.coins),
    hasPrice: read.centsIfGiven(order.orderPrice) !== undefined,
    /** Without the freight. */
    cents: read.cents(order.orderPrice),
    freightCents: read.cents(order.expressPrice),
    createdAt,
    payableUntil: payDeadline('mall', orderCode, createdAt),
    paidAt: read.time(order.payTime),
    refunds: read.list(order.refunds, readRefund),
    person: read.text(order.shippingPerson),
    /** Of a top-up: the number that is topped up. */
    mobile: read.text(order.shippingMobile),
    address: read.text(order.address),
    carrier: read.text(order.expressWay),
    trackingCode: read.text(order.expressTrackingCode),
    delivery: {
      state: read.text(delivery.trackStatus),
      message: read.text(delivery.trackMsg),
      time: read.text(delivery.trackTime),
    },
  }
}

export type MallOrder = ReturnType<typeof readFields>

function readMallOrder(payload: unknown) {
  const order = readFields(payload)
  // The server may name energy that this type of order never charged.
  if (order.goods.length && !chargesEnergy(order.orderType)) order.goods[0].sumCoins = 0
  return heedingPayment(order, 'status', order.orderCode, MallOrderStatus)
}

/** `orderType` is the code of the list's kind: "1" for energy orders. */
export const listMallOrders = (page: number, orderType?: string) =>
  rowsOf(
    httpClient.get(addressOf('order/personalNew/user/list'), {
      params: { autherid: readerId(), orderType, ...pageOfOrders(page) },
    }),
    readMallOrder,
  )

/** The code with which the detail of an order that no longer exists is refused. */
export const orderIsGone = 1005

/** Takes an order's number, or its id, which has at most 8 characters. */
export function getMallOrderDetail(key: string) {
  const [orderNum, orderId] = key.length > 8 ? [key, ''] : ['', key]
  return answerOf(
    httpClient.get(addressOf('order/detailNew/user'), { params: { orderNum, orderId, autherid: readerId() } }),
    payload => read.ifFilled(payload, readMallOrder),
  )
}

/** Moves an order to "cancelled" or "received". */
export const operateMallOrder = (orderCode: read.Id, status: number) =>
  answerOf(
    httpClient.get(addressOf('order/operatingOrderNew', orderCode, status), { params: { autherid: readerId() } }),
    () => {},
  )

export interface Purchase {
  activityGoodsId: read.Id
  goodsId: read.Id
  goodsType: number
  addressId: read.Id
  quantity: number
  /** The group that the rider joins. */
  groupId: string
  customerRemark: string
  /** The number to top up, with its SMS code. */
  mobile: string
  code: string
}

/** The code with which a number's second top-up in a month is refused. */
export const alreadyToppedUp = 3038

export function createMallOrder(purchase: Purchase) {
  const { activityGoodsId, goodsId, addressId, quantity, goodsType, groupId, customerRemark, mobile, code } = purchase
  return answerOf(
    httpClient({
      method: 'post',
      url: addressOf('panicbuying/panicOrderNew/user', activityGoodsId, goodsId, addressId || 0, quantity, goodsType),
      params: { groupId },
      data: { autherid: readerId(), customerRemark, mobile: mobile || 0, code },
    }),
    payload => {
      const order = read.record(payload)
      const orderCode = read.id(order.orderCode)
      placedOrders.add(orderCode)
      return { orderId: read.id(order.orderId), orderCode }
    },
  )
}
