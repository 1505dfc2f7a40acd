/*
 * Answers the calls about vehicle deposits and cash-back coupons, which share one order book. The
 * two seed tables become full orders through orderOf, and vehicleOrdersOf gives the list for a
 * call. Most handlers go through withOrder, which finds the order, checks its status and passes on
 * that very object, so a change lands in the book. An order starts at status 0, goes to 1 when
 * paid and to -4 when cancelled; a paid deposit can be written off to 301.
 */
import { page, refuse, type Area, type Call, type Example } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'
import { minutesAgo, nextNumber, orderBook, serialOf } from './book.ts'
import { dealerAt, dealerWith, masked, unmasked, vehicleAt } from './dealers.ts'

/**
 * In minutes.
 */
const payWindow = 30
/**
 * Values of orderType. They are also added to the serial when orderOf picks a vehicle, so serial 2
 * asks for vehicle 3 as a deposit and vehicle 6 as a coupon.
 */
const [deposit, coupon] = [1, 4]
const pickUpCode = '520131'
/** This coupon can be looked at, but not ordered. Coupons other than it and 1 don't exist. */
const soldOutCoupon = '2'

/**
 * Builds an unpaid order; callers lay their own fields over it. The dealer follows from the number
 * unless one is passed, as for a coupon offer.
 */
function orderOf(orderType: number, orderNumber: string, dealer = dealerAt(serialOf(orderNumber) - 1)) {
  const serial = serialOf(orderNumber)
  const { goodId, name, picture, price, version } = vehicleAt(serial + orderType)
  // The full number is taken out here, so that spreading shop below can't put it into the order.
  const { tel, ...shop } = dealer
  const amounts =
    orderType === deposit
      ? { price: 500, depositPrice: 500, totalPrice: price, subsidyAmount: 300, isReceive: 0, userName: '林骑' }
      : { price: 99, totalPrice: 99, couponDeductPrice: 600, contactPerson: '林骑' }
  return {
    orderType,
    orderNumber,
    status: 0,
    authStatus: 0,
    refundStatus: 0,
    remitStatus: 1,
    goodsId: goodId,
    goodsName: name,
    goodsImage: picture,
    goodPrice: price,
    subName: version.goodsCarName,
    colorId: String(serial % 3),
    colorName: ['', '曜石黑', '珍珠白'][serial % 3],
    payType: 1 + (serial % 2),
    createTime: Date.now(),
    expiredTime: Date.now() + 30 * 86_400_000,
    hxCode: '',
    isWriteOff: 0,
    telephone: masked('13800000001'),
    shopTelephone: masked(tel),
    ...shop,
    ...amounts,
  }
}

type Order = ReturnType<typeof orderOf>
/**
 * The caption goes to the example page and is dropped when the order is built.
 */
type Seed = [shows: string, fields: { status: number; [field: string]: unknown }]

const writtenOff = { hxCode: pickUpCode, isWriteOff: 1 }
const deposits: Record<string, Seed> = {
  DJ20260001: ['等待付款', { status: 0 }],
  DJ20260002: ['等待提车', { status: 1, hxCode: pickUpCode }],
  DJ20260003: ['已核销', { status: 301, ...writtenOff }],
  DJ20260004: ['审核未通过', { status: 301, authStatus: 2, ...writtenOff }],
  DJ20260005: ['发票审核中', { status: 201, ...writtenOff }],
  DJ20260006: ['交易完成', { status: 4, ...writtenOff }],
  DJ20260007: ['已取消', { status: -4 }],
  DJ20260008: ['已退款', { status: 10 }],
}
const coupons: Record<string, Seed> = {
  FX20260001: ['等待付款', { status: 0 }],
  FX20260002: ['已支付', { status: 1 }],
  FX20260003: ['发票审核中', { status: 201 }],
  FX20260004: ['审核未通过', { status: 1, authStatus: 2 }],
  FX20260005: ['已取消', { status: -4 }],
  FX20260006: ['退款成功', { status: -4, refundStatus: 1 }],
  FX20260007: ['退款失败', { status: -4, refundStatus: 2 }],
  FX20260008: ['交易完成', { status: 4 }],
  FX20260009: ['打款失败', { status: 4, remitStatus: 2, remitFailReason: '收款账户姓名与实名信息不一致' }],
  FX20260010: ['打款中', { status: 4, remitStatus: 0 }],
}
/** They fill a second page. */
const older = Object.fromEntries(
  Array.from({ length: 6 }, (_, at): [string, Seed] => [`FX${20260051 + at}`, ['', { status: 4 }]]),
)

/**
 * Unpaid seeds are 2 minutes old and so still inside the payment window; the others are 1500
 * minutes older for each step of their serial. The seed's fields come last and win over the
 * defaults.
 */
const seedsOf = (orderType: number, seeds: Record<string, Seed>): Order[] =>
  Object.entries(seeds).map(([orderNumber, [, fields]]) => ({
    ...orderOf(orderType, orderNumber),
    createTime: minutesAgo(fields.status ? serialOf(orderNumber) * 1500 : 2),
    ...fields,
  }))

export const vehicleOrdersOf = orderBook('vehicle', {
  seed: () =>
    [...seedsOf(deposit, deposits), ...seedsOf(coupon, { ...coupons, ...older })].sort(
      (a, b) => b.createTime - a.createTime,
    ),
  numberOf: order => order.orderNumber,
  // This includes 10, a refunded order.
  isPaid: ({ status }) => status > 0,
  pay: order => Object.assign(order, { status: 1, hxCode: order.orderType === deposit ? pickUpCode : '' }),
  // The assignment runs only when both tests hold: an order still at 0 after 30 minutes becomes
  // -4, while a paid one keeps its status at any age.
  age: order => order.status === 0 && order.createTime <= minutesAgo(payWindow) && (order.status = -4),
})

/** Answers with `react` for the order that the call names, when it is in one of the statuses. */
const withOrder = (react: (order: Order, call: Call) => unknown, statuses?: number[]) => (call: Call) => {
  // The body wins over the query when both have the same name. Coupon pages know the number as
  // orderNum, see asCoupon.
  const { orderNumber, orderNum } = { ...call.query, ...call.body }
  const order = vehicleOrdersOf(call).find(one => one.orderNumber === (orderNumber ?? orderNum))
  if (!order) return refuse(1005, '订单不存在')
  return !statuses || statuses.includes(order.status) ? react(order, call) : refuse(1006, '订单状态已变化')
}

/**
 * The refund mark is worked out from the old status before the assignment replaces it: a paid
 * order at 1 gets refundStatus 1, an unpaid one 0.
 */
const cancel = (order: Order) => void Object.assign(order, { refundStatus: order.status ? 1 : 0, status: -4 })
/**
 * Cuts the order out of the book's own array, which must be the same one in both lookups.
 */
const remove = withOrder(
  (order, call) => void vehicleOrdersOf(call).splice(vehicleOrdersOf(call).indexOf(order), 1),
  [4, -4, 10],
)

const asCoupon = ({ orderNumber, status, ...order }: Order) => ({
  ...order,
  orderNum: orderNumber,
  orderStatus: status,
})

/**
 * The keys double as the statuses in which a dealer may open an order, so 0 and -4 answer 1006. A
 * new entry widens both the view and the access.
 */
const dealerStatuses: Record<number, number> = { 1: 1, 301: 2, 201: 2, 4: 2, 10: 3 }

function writeOff(order: Order, { body }: Call) {
  // Success moves the order from 1 to 301, and the status check in withOrder then refuses a second
  // write-off.
  if (body.orderCode !== order.hxCode) return refuse(1007, '核销码错误')
  return void Object.assign(order, { status: 301, isWriteOff: 1 })
}

const offerAt = (shopId: unknown) => orderOf(coupon, 'FX20260001', dealerWith(shopId))

function createCoupon(call: Call) {
  const { couponId, shopId, payType, contactPerson, telephone } = call.body
  if (!readerOf(call)) return refuse(401, '请重新登录')
  if (couponId === soldOutCoupon) return refuse(1008, '该权益已售罄')
  const orders = vehicleOrdersOf(call)
  const orderNumber = `FX${nextNumber(orders.map(order => order.orderNumber))}`
  const buyer = { payType: Number(payType), contactPerson: String(contactPerson), telephone: masked(String(telephone)) }
  // The offer carries status 0 and the present time, so the payment window starts now. Its
  // template number must be replaced, or every new order would be FX20260001. Adding in front
  // keeps the newest first.
  orders.unshift(Object.assign(offerAt(shopId), { orderNumber, ...buyer }))
  return orderNumber
}

/**
 * A paid coupon can still be cancelled, a paid deposit can't. The dealer's view blanks hxCode,
 * which write/off asks for.
 */
export const calls: Area = {
  'GET pirate/unite/order/user/list': call => page(vehicleOrdersOf(call), call),

  'GET trade/newCar/order/detail': withOrder(order => order),
  'GET trade/newCar/order/shop/detail': withOrder(
    order => ({ ...order, status: dealerStatuses[order.status], hxCode: '' }),
    Object.keys(dealerStatuses).map(Number),
  ),
  'POST trade/newCar/order/write/off': withOrder(writeOff, [1]),
  'POST trade/newCar/order/cancel': withOrder(cancel, [0]),
  'POST trade/newCar/order/delete': remove,
  'GET trade/newCar/order/decrypt/telephone': call =>
    call.query.orderNumber
      ? withOrder(({ shopId }) => ({ telephone: dealerWith(shopId).tel }))(call)
      : { telephone: unmasked(call.query.telephone) },

  'GET trade/coupon/order/queryConfirm': ({ query }) =>
    ['1', soldOutCoupon].includes(query.couponId) ? offerAt(query.shopId) : refuse(1009, '该权益已下架'),
  'POST trade/coupon/order/create': createCoupon,
  'GET trade/coupon/order/detail': withOrder(asCoupon),
  'POST trade/coupon/order/cancel': withOrder(cancel, [0, 1]),
  'POST trade/coupon/order/delete': remove,
  'POST trade/coupon/order/changeRemitStatus': withOrder(order => void (order.remitStatus = 0), [4]),
}

const inApp = { as: 'android', loggedIn: true } as const
const { shopId, shopName, cityName } = dealerAt(0)
const confirmation = `/cash-confirm-order?shopId=${shopId}&shopName=${shopName}&cityName=${cityName}&distance=1.2`

export const examples: Example[] = [
  ...Object.entries(deposits).map(([number, [shows]]) => ({ address: `/car-order-detail/${number}`, shows, ...inApp })),
  { address: '/car-order-detail/DJ20260001', shows: '浏览器中只有微信支付', loggedIn: true },
  ...['/car-order-detail/DJ20260001', '/cash-order-detail/FX20260001'].map(address => ({
    address: `${address}?clock=60`,
    shows: '付款时间已过，服务器还没有取消',
    ...inApp,
  })),
  { address: '/car-order-detail/DJ0', shows: '订单不存在', ...inApp },
  { address: '/car-order-detail/DJ20260002?isMiniprogram=1', shows: '商家：待发货', as: 'mini', loggedIn: true },
  { address: '/car-order-detail/DJ20260003?isMiniprogram=1', shows: '商家：已发货', as: 'mini', loggedIn: true },
  { address: '/car-order-detail/DJ20260008?isMiniprogram=1', shows: '商家：用户已退款', as: 'mini', loggedIn: true },
  ...Object.entries(coupons).map(([number, [shows]]) => ({ address: `/cash-order-detail/${number}`, shows, ...inApp })),
  { address: `${confirmation}&couponId=1`, shows: '购买返现权益', ...inApp },
  { address: `${confirmation}&couponId=${soldOutCoupon}`, shows: '提交时已售罄', ...inApp },
  { address: `${confirmation}&couponId=3`, shows: '权益已下架', ...inApp },
  { address: '/cash-back', shows: '返现攻略', ...inApp },
  { address: '/pay-success?type=1&orderNumber=DJ20260002', shows: '购车补贴', ...inApp },
  { address: '/pay-success?type=2&orderNumber=FX20260002', shows: '返现权益', ...inApp },
]
