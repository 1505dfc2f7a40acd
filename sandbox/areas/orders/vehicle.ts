import { page, refuse, type Area, type Call, type Example } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'
import { minutesAgo, orderBook } from './book.ts'
import { dealerAt, dealerWith, masked, unmasked, vehicleAt } from './dealers.ts'

const payWindow = 30
const [deposit, coupon] = [1, 4]
const pickUpCode = '520131'
/** This coupon can be looked at, but not ordered. Coupons other than it and 1 don't exist. */
const soldOutCoupon = '2'

/** Deposit order 1 is "DJ20260001", coupon order 1 "FX20260001". */
function orderOf(orderType: number, serial: number, dealer = dealerAt(serial - 1)) {
  const { goodId, name, picture, price, version } = vehicleAt(serial + orderType)
  const { tel, ...shop } = dealer
  const amounts =
    orderType === deposit
      ? { price: 500, depositPrice: 500, totalPrice: price, subsidyAmount: 300, isReceive: 0, userName: '林骑' }
      : { price: 99, totalPrice: 99, couponDeductPrice: 600, contactPerson: '林骑' }
  return {
    orderType,
    orderNumber: (orderType === deposit ? 'DJ' : 'FX') + (20260000 + serial),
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
type Seed = [shows: string, fields: object]

const writtenOff = { hxCode: pickUpCode, isWriteOff: 1 }
const deposits: Seed[] = [
  ['等待付款', { status: 0 }],
  ['等待提车', { status: 1, hxCode: pickUpCode }],
  ['已核销', { status: 301, ...writtenOff }],
  ['审核未通过', { status: 301, authStatus: 2, ...writtenOff }],
  ['发票审核中', { status: 201, ...writtenOff }],
  ['交易完成', { status: 4, ...writtenOff }],
  ['已取消', { status: -4 }],
  ['已退款', { status: 10 }],
]
const coupons: Seed[] = [
  ['等待付款', { status: 0 }],
  ['已支付', { status: 1 }],
  ['发票审核中', { status: 201 }],
  ['审核未通过', { status: 1, authStatus: 2 }],
  ['已取消', { status: -4 }],
  ['退款成功', { status: -4, refundStatus: 1 }],
  ['退款失败', { status: -4, refundStatus: 2 }],
  ['交易完成', { status: 4 }],
  ['打款失败', { status: 4, remitStatus: 2, remitFailReason: '收款账户姓名与实名信息不一致' }],
  ['打款中', { status: 4, remitStatus: 0 }],
]
/** They fill a second page. */
const older = Array.from({ length: 6 }, (): Seed => ['', { status: 4 }])

const seedsOf = (orderType: number, seeds: Seed[]): Order[] =>
  seeds.map(([, fields], at) => ({ ...orderOf(orderType, at + 1), createTime: minutesAgo(2 + at * 1500), ...fields }))

export const vehicleOrdersOf = orderBook('vehicle', {
  seed: () =>
    [...seedsOf(deposit, deposits), ...seedsOf(coupon, [...coupons, ...older])].sort(
      (a, b) => b.createTime - a.createTime,
    ),
  numberOf: order => order.orderNumber,
  isPaid: ({ status }) => status > 0,
  pay: order => Object.assign(order, { status: 1, hxCode: order.orderType === deposit ? pickUpCode : '' }),
  age: order => order.status === 0 && order.createTime <= minutesAgo(payWindow) && (order.status = -4),
})

/** Answers with `react` for the order that the call names, when it is in one of the statuses. */
const withOrder = (react: (order: Order, call: Call) => unknown, statuses?: number[]) => (call: Call) => {
  const { orderNumber, orderNum } = { ...call.query, ...call.body }
  const order = vehicleOrdersOf(call).find(one => one.orderNumber === (orderNumber ?? orderNum))
  if (!order) return refuse(1005, '订单不存在')
  return !statuses || statuses.includes(order.status) ? react(order, call) : refuse(1006, '订单状态已变化')
}

const cancel = (order: Order) => void Object.assign(order, { refundStatus: order.status ? 1 : 0, status: -4 })
const remove = withOrder(
  (order, call) => void vehicleOrdersOf(call).splice(vehicleOrdersOf(call).indexOf(order), 1),
  [4, -4, 10],
)

const asCoupon = ({ orderNumber, status, ...order }: Order) => ({
  ...order,
  orderNum: orderNumber,
  orderStatus: status,
})

const dealerStatuses: Record<number, number> = { 1: 1, 301: 2, 201: 2, 4: 2, 10: 3 }

function writeOff(order: Order, { body }: Call) {
  if (body.orderCode !== order.hxCode) return refuse(1007, '核销码错误')
  return void Object.assign(order, { status: 301, isWriteOff: 1 })
}

const offerAt = (shopId: unknown) => orderOf(coupon, 1, dealerWith(shopId))

function createCoupon(call: Call) {
  const { couponId, shopId, payType, contactPerson, telephone } = call.body
  if (!readerOf(call)) return refuse(401, '请重新登录')
  if (couponId === soldOutCoupon) return refuse(1008, '该权益已售罄')
  const orders = vehicleOrdersOf(call)
  const orderNumber = `FX${Math.max(20260100, ...orders.map(order => Number(order.orderNumber.slice(2)))) + 1}`
  const buyer = { payType: Number(payType), contactPerson: String(contactPerson), telephone: masked(String(telephone)) }
  orders.unshift(Object.assign(offerAt(shopId), { orderNumber, ...buyer }))
  return orderNumber
}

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
  ...deposits.map(([shows], at) => ({ address: `/car-order-detail/DJ${20260001 + at}`, shows, ...inApp })),
  { address: '/car-order-detail/DJ20260001', shows: '浏览器中只有微信支付', loggedIn: true },
  { address: '/car-order-detail/DJ0', shows: '订单不存在', ...inApp },
  { address: '/car-order-detail/DJ20260002?isMiniprogram=1', shows: '商家：待发货', as: 'mini', loggedIn: true },
  { address: '/car-order-detail/DJ20260003?isMiniprogram=1', shows: '商家：已发货', as: 'mini', loggedIn: true },
  { address: '/car-order-detail/DJ20260008?isMiniprogram=1', shows: '商家：用户已退款', as: 'mini', loggedIn: true },
  ...coupons.map(([shows], at) => ({ address: `/cash-order-detail/FX${20260001 + at}`, shows, ...inApp })),
  { address: `${confirmation}&couponId=1`, shows: '购买返现权益', ...inApp },
  { address: `${confirmation}&couponId=${soldOutCoupon}`, shows: '提交时已售罄', ...inApp },
  { address: `${confirmation}&couponId=3`, shows: '权益已下架', ...inApp },
  { address: '/cash-back', shows: '返现攻略', ...inApp },
  { address: '/pay-success?type=1&orderNumber=DJ20260002', shows: '购车补贴', ...inApp },
  { address: '/pay-success?type=2&orderNumber=FX20260002', shows: '返现权益', ...inApp },
]
