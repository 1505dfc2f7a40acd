/*
 * Reads a driving test order from the server's payload into the fields that its views need, with
 * prices in cents. Two fees stand side by side: the order's own, and the one in the school's price
 * list for the chosen licence type, which is undefined when no entry matches. The fields then pass
 * through heedingPayment, which is told which status stands for a paid order.
 */
import { formatPlace } from '@/frame/format'
import { heedingPayment } from '@/frame/paid-orders'
import { read } from '@/frame/server'
import { payDeadline } from '@/orders/payment/methods'

export const DrivingTestOrderStatus = { closed: -4, unpaid: 0, finished: 4 } as const

/**
 * Used only when the server sends no licenceTypeName.
 */
const licenceNames: Record<number, string> = { 1: 'D(普通三轮机器人)', 2: 'E(普通二轮机器人)', 3: 'F(轻便机器人)' }
const serviceNames = { 1: '自有考场', 2: '班车接送', 3: '提供练车' }

/** The fee of the chosen licence type in the school's own price list. */
function readListedFee({ licenceType, licenceTypeList }: read.Raw) {
  // Without the check for a filled licenceType, an order that lacks one could match an entry that
  // lacks a type.
  const entry = read
    .list(licenceTypeList, read.record)
    .find(({ type }) => licenceType && read.text(type) === read.text(licenceType))
  return entry && { cents: read.cents(entry.price), reductionCents: reductionOf(entry.price, entry.groupPrice) }
}

/**
 * A missing price on either side gives 0; otherwise a missing group price could pass for a
 * reduction by the whole price.
 */
const reductionOf = (before: unknown, after: unknown) =>
  before == null || after == null ? 0 : read.cents(before) - read.cents(after)

export function readDrivingTestOrder(payload: unknown) {
  const order = read.record(payload)
  const orderNum = read.asSent(order.orderNum)
  const createdAt = read.time(order.createTime)
  // A missing status becomes NaN, since 0 would pass for unpaid. The service text is searched for
  // digits, so '13' gives the first and third service names.
  const fields = {
    orderNum,
    status: read.number(order.orderStatus, NaN),
    shopId: read.asSent(order.shopId),
    shopName: read.text(order.shopName),
    logo: read.text(order.logo),
    address: formatPlace([order.province, order.city, order.district, order.addr]),
    /** In km, or "--". */
    distance: read.text(order.distance) || '--',
    /** Only the empty text says that there are none. */
    hasServices: order.service !== '',
    services: Object.entries(serviceNames).flatMap(([digit, name]) =>
      read.text(order.service).includes(digit) ? name : [],
    ),
    businessMobile: read.text(order.businessMobile),
    fee: {
      cents: read.cents(order.oldPrice || order.originalPrice),
      reductionCents: reductionOf(order.originalPrice, order.groupPrice),
    },
    listedFee: readListedFee(order),
    reducedCents: read.cents(order.groupPrice),
    /** What the coupon costs; 0 for a free one. */
    couponCents: read.cents(order.discount),
    orderCents: read.cents(order.orderPrice),
    mobile: read.text(order.mobile),
    city: read.text(order.userCity || order.city),
    licenceName: read.text(order.licenceTypeName || licenceNames[read.number(order.licenceType)]),
    createdAt,
    payableUntil: payDeadline('drivingTest', orderNum, createdAt),
    paidAt: read.time(order.payTime),
  }
  // These orders have no separate paid status, so a paid one counts as finished, 4.
  return heedingPayment(fields, 'status', fields.orderNum, { paid: DrivingTestOrderStatus.finished })
}

export type DrivingTestOrder = ReturnType<typeof readDrivingTestOrder>
