import { heedingPayment, placedOrders } from '@/frame/paid-orders'
import { answerOf, httpClient, read, rowsOf } from '@/frame/server'
import { pageOfOrders } from '../api'
import { payDeadline } from '../payment/methods'

/** The status codes that both kinds of order have. */
export const VehicleOrderStatus = {
  cancelled: -4,
  unpaid: 0,
  paid: 1,
  complete: 4,
  refunded: 10,
  inReview: 201,
} as const

export type VehicleOrderKind = 'deposit' | 'coupon' | 'other'

const kinds: Record<number, VehicleOrderKind> = { 1: 'deposit', 4: 'coupon' }

/** The list, the two details and the coupon's offer name the same fields differently. */
function readFields(order: read.Raw, kind: VehicleOrderKind) {
  const colourId = read.text(order.colorId)
  const orderNumber = read.id(order.orderNumber) || read.id(order.orderNum)
  const createdAt = read.time(order.createTime)
  return {
    kind,
    orderNumber,
    // A missing status must not read as 0, which means unpaid, or a payout in progress.
    status: read.number(order.status, NaN),
    authStatus: read.number(order.authStatus),
    refundStatus: read.number(order.refundStatus),
    remitStatus: read.number(order.remitStatus, NaN),
    remitFailReason: read.text(order.remitFailReason),
    goodsId: read.asSent(order.goodsId),
    name: read.text(order.goodsName),
    picture: read.text(order.goodsImage),
    version: read.text(order.subName),
    colour: colourId && colourId !== '0' ? read.text(order.colorName) : '',
    hasPrice: Boolean(read.number(order.goodPrice) || read.number(order.price)),
    /** The amount to pay. */
    cents: read.cents(order.price),
    depositCents: read.cents(order.depositPrice),
    vehicleCents: read.cents(order.totalPrice),
    cashBackCents: read.cents(order.couponDeductPrice),
    subsidyCents: read.cents(order.subsidyAmount),
    isSubsidyClaimed: read.number(order.isReceive, NaN) !== 0,
    payType: read.number(order.payType),
    createdAt,
    payableUntil: payDeadline('vehicle', orderNumber, createdAt),
    expiresAt: read.time(order.expiredTime),
    pickUpCode: read.asSent(order.hxCode),
    isWrittenOff: read.flag(order.isWriteOff),
    person: read.text(order.userName || order.contactPerson),
    telephone: read.text(order.telephone),
    shopId: read.asSent(order.shopId),
    shopName: read.text(order.shopName),
    shopAddress: read.text(order.shopAddress),
    shopTelephone: read.text(order.shopTelephone),
    cityName: read.text(order.cityName),
    /** Of mall orders, which the unified list may hold too. */
    orderCode: read.asSent(order.orderCode),
    isHosted: read.number(order.category) === 3,
  }
}

export type VehicleOrder = ReturnType<typeof readFields>

function readVehicleOrder(fields: read.Raw, kind: VehicleOrderKind) {
  const order = readFields(fields, kind)
  return heedingPayment(order, 'status', order.orderNumber, VehicleOrderStatus)
}

function readListedOrder(row: unknown) {
  const order = read.record(row)
  return readVehicleOrder(order, kinds[read.number(order.orderType)] ?? 'other')
}

const readDepositOrder = (payload: unknown) => read.ifFilled(payload, order => readVehicleOrder(order, 'deposit'))

const readCouponOrder = (payload: unknown) =>
  read.ifFilled(payload, order =>
    readVehicleOrder({ ...order, status: order.orderStatus, price: order.totalPrice }, 'coupon'),
  )

const post = (path: string, values: object) => answerOf(httpClient.post(path, values), () => {})

export const fetchUniteOrders = (page: number) =>
  rowsOf(httpClient.get('/pirate/unite/order/user/list', { params: pageOfOrders(page) }), readListedOrder)

const deposit = 'trade/newCar/order/'

export const fetchNewCarOrderDetail = (orderNumber: string) =>
  answerOf(httpClient.get(deposit + 'detail', { params: { orderNumber } }), readDepositOrder)

/** The order as its dealer sees it, with the dealer's status codes. */
export const fetchNewCarOrderShopDetail = (orderNumber: string) =>
  answerOf(httpClient.get(deposit + 'shop/detail', { params: { orderNumber } }), readDepositOrder)

export const writeOffNewCarOrder = (orderNumber: read.Id, orderCode: string) =>
  post(deposit + 'write/off', { orderNumber, orderCode })

export const cancelNewCarOrder = (orderNumber: read.Id) => post(deposit + 'cancel', { orderNumber })

export const deleteNewCarOrder = (order: { orderNumber: read.Id }) => post(deposit + 'delete', order)

/** Type 1 gives the dealer's number of an order, type 2 the number behind a masked `telephone`. */
export const decryptOrderTelephone = (
  type: 1 | 2,
  { orderNumber = '', telephone = '' }: { orderNumber?: read.Id; telephone?: string },
) =>
  answerOf(httpClient.get(deposit + 'decrypt/telephone', { params: { type, orderNumber, telephone } }), payload =>
    read.text(read.record(payload).telephone),
  )

const coupon = '/trade/coupon/order/'

export const fetchCouponOrderConfirm = (couponId: string, shopId: string) =>
  answerOf(httpClient.get(coupon + 'queryConfirm', { params: { couponId, shopId } }), payload => {
    const offer = readCouponOrder(payload)
    // What has no price can't be bought.
    return offer?.cents ? offer : undefined
  })

export interface CouponPurchase {
  couponId: string
  shopId: string
  goodsId: read.Id
  goodsName: string
  /** In yuan. */
  totalPrice: number
  payType: number
  contactPerson: string
  telephone: string
}

/** Gives the new order's number. */
export const createCouponOrder = (purchase: CouponPurchase) =>
  answerOf(httpClient.post(coupon + 'create', purchase), payload => {
    const orderNumber = read.text(payload)
    placedOrders.add(orderNumber)
    return orderNumber
  })

export const fetchCouponOrderDetail = (orderNum: string) =>
  answerOf(httpClient.get(coupon + 'detail', { params: { orderNum } }), readCouponOrder)

/** Cancels an unpaid order, and asks for the refund of a paid one. */
export const cancelCouponOrder = (orderNum: read.Id) => post(coupon + 'cancel', { orderNum })

export const deleteCouponOrder = (order: { orderNum: read.Id }) => post(coupon + 'delete', order)

/** Starts the payout again, after the reader has changed the payee account. */
export const changeCouponRemitStatus = (orderNum: read.Id) => post(coupon + 'changeRemitStatus', { orderNum })
