/*
 * Runs the mall's orders from purchase to receipt. A purchase is checked against the visitor's
 * goods, addresses and login, then written as an order at the front of the visitor's list, and the
 * stock goes down. The list comes from the order book, which lets the payment calls find and pay
 * an order by its code, and cancels unpaid orders that are too old before each look. The remaining
 * calls list orders, show one, or move one to another status.
 */
import { page, refuse, type Area, type Call } from '../../call.ts'
import { activityGoods, type ActivityGoods } from '../../data/goods.ts'
import { readerOf } from '../frame/accounts.ts'
import { addressWith } from './addresses.ts'
import { minutesAgo, nextNumber, orderBook, serialOf } from './book.ts'
import { goodsWith } from './goods.ts'

/**
 * In minutes, counted from the creation of an order.
 */
const payWindow = 15
const sentCode = '123456'
/** This number has had its top-up of the month. */
const toppedUpNumber = '13900000012'

/**
 * Rounds to cents, since products of fractions drift: 0.1 * 3 gives 0.30000000000000004, which
 * becomes 0.3.
 */
const yuan = (amount: number) => Number(amount.toFixed(2))

/** "SC20260001" has the id 8001. */
function orderOf(orderCode: string, goods: ActivityGoods, count: number, price = goods.goodsPrice) {
  const { goodsId, activityGoodsId, goodsName, image, coins, orderType, goodsType, category, expressPrice } = goods
  const line = { goodsId, activityGoodsId, goodsName, goodsImage: image, goodsPrice: price, goodsNum: count }
  return {
    orderId: 8000 + serialOf(orderCode),
    orderCode,
    orderStatus: 0,
    orderType,
    goodsType,
    category: Number(category),
    groupId: category === '2' ? 61 : undefined,
    orderGoods: [{ ...line, goodsSumCoins: coins * count, orderCategory: goods.goodsCategory }],
    coins: coins * count,
    orderPrice: yuan(price * count),
    expressPrice,
    createTime: Date.now(),
    payTime: 0,
    shippingPerson: '林骑',
    shippingMobile: '13800000001',
    address: '上海市徐汇区龙腾大道2555号3幢201室',
  }
}

/**
 * Several orders share this object and its deliveryInfo, so changing it in place through one order
 * would show in the others.
 */
const shipped = {
  expressWay: '顺达快递',
  expressTrackingCode: 'SD7310042886519',
  deliveryInfo: {
    trackStatus: '运输中',
    trackMsg: '快件已到达【上海徐汇集散中心】，正在安排派送，请保持电话畅通',
    trackTime: '2026-12-25 18:42:10',
  },
}
/**
 * A function, so that the time is reckoned when the orders are made: 600 minutes, or ten hours,
 * before.
 */
const refunded = () => ({ refunds: [{ refundPrice: 459, refundDate: minutesAgo(600) }] })

/** The orders that every visitor starts with, the newest first. */
const seeds = (): Record<string, [goodsId: number, status: number, more?: object]> => ({
  SC20260001: [7001, 0],
  SC20260002: [7002, 1],
  SC20260003: [7001, 2, shipped],
  SC20260004: [7003, 3, shipped],
  SC20260005: [7003, -5, refunded()],
  SC20260006: [7002, -4],
  SC20260007: [7004, 2, shipped],
  SC20260008: [7010, 4],
  SC20260009: [7006, 4],
  SC20260010: [7007, 1],
  SC20260011: [7007, -4],
  SC20260012: [7008, 1],
  SC20260013: [7009, 0, { category: 3 }],
  SC20260014: [7003, 10, refunded()],
  SC20260015: [7007, 4],
  SC20260016: [7001, 4],
  SC20260017: [7002, 5],
  SC20260018: [7009, 6],
  SC20260019: [7001, 7],
  SC20260020: [7002, 8],
  SC20260021: [7009, 9],
  SC20260022: [7001, 11],
  SC20260023: [7002, 12],
  SC20260024: [7009, -3],
  SC20260025: [7001, -2],
  SC20260026: [7002, -1],
  SC20260027: [7009, 4],
  SC20260028: [7004, 0, { orderPrice: 12, expressPrice: 8 }],
  SC20260029: [7004, 0, { orderPrice: 12, category: 3 }],
})

/**
 * An order whose goods are not in the catalogue is left out. The extra fields are spread last, so
 * they override what was worked out, such as a price or category.
 */
const seed = () =>
  Object.entries(seeds()).flatMap(([orderCode, [goodsId, orderStatus, more]]) => {
    const goods = activityGoods().find(one => one.goodsId === goodsId)
    // Unpaid orders are two minutes old, which leaves 13 of the 15 minutes to pay. Others grow
    // older with their number: SC20260003 is 3 * 1500 = 4500 minutes old, a little over three
    // days.
    const createTime = minutesAgo(orderStatus ? serialOf(orderCode) * 1500 : 2)
    // A payTime of 0 means never paid, which is how isPaid tells. Any other status than 0 and -4
    // gets a payment 47 seconds after creation.
    const payTime = orderStatus === 0 || orderStatus === -4 ? 0 : createTime + 47_000
    return goods
      ? { ...orderOf(orderCode, goods, goodsId === 7002 ? 2 : 1), orderStatus, createTime, payTime, ...more }
      : []
  })

export const mallOrdersOf = orderBook('mall', {
  seed,
  numberOf: order => order.orderCode,
  isPaid: order => order.payTime > 0,
  pay: order => Object.assign(order, { orderStatus: 1, payTime: Date.now() }),
  // Nothing runs on a timer: an order is cancelled when it is next looked at, once 15 minutes have
  // passed. Only status 0 is touched, so a paid order stays as it is.
  age: order => order.orderStatus === 0 && order.createTime <= minutesAgo(payWindow) && (order.orderStatus = -4),
})

/** Paid with energy, wholly or in part. */
export const isEnergyOrder = ({ coins }: { coins: number }) => coins > 0

/**
 * The first failing check decides the answer, and undefined lets the purchase go on. Goods of type
 * 2 need no address. Only category 1, the phone top-ups, goes on to the code and the number.
 */
function refusalOf(call: Call, goods: ActivityGoods, count: number) {
  const { body, params } = call
  if (!readerOf(call)) return refuse(401, '请重新登录')
  if (count > goods.remainQuantity) return refuse(7020003, '商品库存不足')
  if (count > goods.limitNum) return refuse(7020004, '超过每日限购数量')
  if (goods.goodsType !== 2 && !addressWith(call, params.addressId)) return refuse(7020005, '收货地址不存在')
  if (goods.goodsCategory !== 1) return undefined
  if (body.code !== sentCode) return refuse(1002, '验证码错误或已过期')
  return body.mobile === toppedUpNumber ? refuse(3038, '当月已充值') : undefined
}

function create(call: Call) {
  const { params, query, body } = call
  const goods = goodsWith(call, params.goodsId)
  if (!goods) return refuse(7000001, '商品已下架')
  const count = Number(params.count)
  const refusal = refusalOf(call, goods, count)
  if (refusal) return refusal

  const orders = mallOrdersOf(call)
  // Whoever starts a group pays parentPrice; joining one, with a groupId in the query, costs the
  // usual goodsPrice.
  const startsGroup = goods.category === '2' && !query.groupId
  // The first order a visitor writes is SC20260101, whose id is 8000 + 101 = 8101.
  const orderCode = `SC${nextNumber(orders.map(order => order.orderCode))}`
  const order = orderOf(orderCode, goods, count, startsGroup ? goods.parentPrice : goods.goodsPrice)
  const to = addressWith(call, params.addressId)
  if (to) {
    const address = to.shippingProvince + to.shippingCity + to.shippingCounty + to.shippingAddress
    // The address is copied as text, so editing or deleting it later leaves the order alone.
    // Without one the order keeps the details that orderOf filled in.
    Object.assign(order, { shippingPerson: to.shippingPerson, shippingMobile: to.shippingMobile, address })
  }
  // Has to follow the address, whose telephone number would otherwise replace the one to top up.
  if (goods.goodsCategory === 1) order.shippingMobile = String(body.mobile)
  // A phone top-up is paid from the wallet.
  const isSettled = goods.orderType === 6 || order.orderPrice + order.expressPrice === 0
  // With nothing left to pay, the order counts as paid at once; left at status 0 it would be
  // cancelled after 15 minutes.
  if (isSettled) Object.assign(order, { orderStatus: 1, payTime: Date.now() })
  // These goods are the visitor's remembered ones, so the next purchase is checked against the
  // lower stock.
  goods.remainQuantity -= count
  orders.unshift(order)
  return { orderId: order.orderId, orderCode: order.orderCode }
}

/** The state that an order must be in to be moved to another. */
const statusBefore: Record<string, number> = { '-4': 0, 3: 2 }

/**
 * Each order is in exactly one of the two lists: the energy list for orderType 1, the other list
 * for any other value. The detail call takes either the code or the numeric id.
 */
export const calls: Area = {
  'POST campaign-mall/panicbuying/panicOrderNew/user/:activityGoodsId/:goodsId/:addressId/:count/:goodsType': create,
  'GET campaign-mall/order/personalNew/user/list': call =>
    page(
      mallOrdersOf(call).filter(order => isEnergyOrder(order) === (call.query.orderType === '1')),
      call,
    ),
  'GET campaign-mall/order/detailNew/user': call =>
    mallOrdersOf(call).find(
      ({ orderCode, orderId }) => orderCode === call.query.orderNum || orderId === Number(call.query.orderId),
    ) ?? refuse(1005, '订单不存在'),
  'GET campaign-mall/order/operatingOrderNew/:orderCode/:status': call => {
    const { orderCode, status } = call.params
    const order = mallOrdersOf(call).find(one => one.orderCode === orderCode)
    // A status missing from the table gives undefined, which no order has, so it is refused.
    // SC20260003 may go from 2 to 3 once; a second try finds 3 and is refused.
    if (!order || order.orderStatus !== statusBefore[status]) return refuse(1006, '订单状态已变化，请刷新后重试')
    order.orderStatus = Number(status)
    return null
  },
}
