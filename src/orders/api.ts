/*
 * Asks the server for order counts, rental orders and a driving test's order, and turns each raw
 * answer into typed values. A rental passes through readRentalFields, which calls
 * readRentedVehicle and endOf, and then through readRentalOrder, which brings in heedingPayment.
 * The list and the detail share that reader, so both give the same shape.
 */
import { heedingPayment } from '@/frame/paid-orders'
import { answerOf, apiBase, httpClient, read, rowsOf } from '@/frame/server'
import { readerId } from '@/frame/session'

export const ordersPerPage = 20

/** What every list of orders is asked with. */
export const pageOfOrders = (page: number) => ({ page, uid: readerId(), authorId: readerId(), limit: ordersPerPage })

/** How many orders of each kind the reader has. */
export const getMallOrderStatistics = () =>
  answerOf(httpClient.get(apiBase.ACTIVITYMALL + 'order/statistics', { params: { uid: readerId() } }), payload => {
    const counts = read.record(payload)
    // The names on the right are keys of the server's answer: respelling one there, such as
    // `seecondHandCarOrderCount`, would look up another key.
    return {
      tradeOrderCount: read.number(counts.tradeOrderCount),
      newCarOrderCount: read.number(counts.newCarOrderCount),
      seecondHandCarOrderCount: read.number(counts.seecondHandCarOrderCount),
      energyOrderCount: read.number(counts.energyOrderCount),
      rentalOrderCount: read.number(counts.rentalOrderCount),
      hvOrderCount: read.number(counts.hvOrderCount),
      mallOrderCount: read.number(counts.mallOrderCount),
    }
  })

/**
 * Texts fall back with `||`, so an empty one in the goods gives way to the order's own field.
 * Prices fall back with `??`, so a daily price of 0 in the goods stands, even if `workingDayPrice`
 * is 300.
 */
function readRentedVehicle(order: read.Raw) {
  const goods = read.record(order.orderGoods)
  const extra = read.record(order.extraDTO)
  return {
    cover: read.text(extra.rentalCover || order.firstImage),
    title: read.text(extra.rentalTitle || order.title),
    plate: read.text(goods.licensePlate || order.licenseNumber),
    plateDate: read.asSent(goods.licensePlateDate || order.placeTime),
    dailyCents: read.cents(goods.priceDaily ?? order.workingDayPrice),
    weekendCents: read.cents(goods.priceWeekend ?? order.weekendPrice),
    festivalCents: read.cents(goods.priceFestival ?? order.holidayPrice),
    /** A fraction such as 0.85. */
    discount: read.number(goods.discount),
  }
}

/** The end of a countdown that the server gives in seconds from its answer: 0 when it has passed, unset without one. */
function endOf(countdown: unknown) {
  // With NaN as the fallback, a missing countdown stays apart from 0, which means that the time is
  // up.
  const seconds = read.number(countdown, NaN)
  if (isNaN(seconds)) return undefined
  // At the time 1,000,000 a countdown of 90 gives 1,090,000, a moment on the device's clock. Zero
  // and negative seconds both give 0.
  return seconds > 0 ? Date.now() + seconds * 1000 : 0
}

/**
 * Reads `awaitingShop`, a constant that is set further down. That works because this runs when an
 * answer has come, after the module has loaded.
 */
function readRentalFields(payload: unknown) {
  const order = read.record(payload)
  const goods = read.record(order.orderGoods)
  const extra = read.record(order.extraDTO)
  // Needed early for `hasDiscount`: 7 days reach a `discountDays` of 7, unless `longTimeDiscount`
  // is 1. Without `discountDays` the threshold is Infinity, so an ordinary number of days gets no
  // discount.
  const totalDays = read.number(order.totalDays)
  // A missing status becomes NaN, which equals no status, so `acceptableUntil` then stays unset.
  const status = read.number(order.orderStatus, NaN)
  return {
    orderNum: read.asSent(order.orderNum),
    orderId: read.asSent(order.orderId),
    status,
    payType: read.number(order.payType),
    payTypeText: read.text(order.payTypeStr),
    cents: read.cents(order.orderPrice),
    originalCents: read.cents(extra.originalPrice),
    totalDays,
    hasDiscount: totalDays >= read.number(order.discountDays, Infinity) && read.number(order.longTimeDiscount) !== 1,
    vehicle: readRentedVehicle(order),
    shopId: read.asSent(extra.shopId),
    shopName: read.text(order.shopName || read.record(order.shopInfo).shopName),
    shopMobile: read.text(extra.shopMobile),
    beginsAt: read.time(goods.rentalBeginTime ?? extra.rentalBeginTime),
    endsAt: read.time(goods.rentalEndTime ?? extra.rentalEndTime),
    createdAt: read.time(order.createTime),
    paidAt: read.time(order.payTime),
    refundedAt: read.time(order.refundTime),
    payableUntil: endOf(order.waitPayCountDown),
    // Unknown until the server has heard of the payment.
    acceptableUntil: status === awaitingShop ? endOf(order.waitOrderCountDown) : undefined,
  }
}

export type RentalOrder = ReturnType<typeof readRentalFields>

/** The status of a rental that has just been paid. */
export const awaitingShop = 121

/**
 * `acceptableUntil` is settled from the server's status before heedingPayment sees the order, so a
 * status set there brings no deadline with it.
 */
function readRentalOrder(payload: unknown) {
  const order = readRentalFields(payload)
  return heedingPayment(order, 'status', order.orderNum, { paid: awaitingShop })
}

/**
 * The action's name is appended directly, so the closing slash has to stay.
 */
const rental = 'rental/api/order/opt/'

/**
 * The reader's id goes out under three names: `autherid` here, `uid` and `authorId` from
 * pageOfOrders.
 */
export const listRentalOrders = (page: number) =>
  rowsOf(httpClient.get(rental + 'list', { params: { autherid: readerId(), ...pageOfOrders(page) } }), readRentalOrder)

export const getRentalOrderDetail = (orderNum: read.Id) =>
  answerOf(httpClient.get(rental + 'detail', { params: { orderNum } }), payload =>
    read.ifFilled(payload, readRentalOrder),
  )

/**
 * The answer's content is dropped, so the caller has to load the order again to see its new
 * status.
 */
export const cancelRentalOrder = (orderNum: read.Id) =>
  answerOf(httpClient.post(rental + 'cancel', { orderNum }), () => {})

export const returnRentalOrder = (orderNum: read.Id) =>
  answerOf(httpClient.post(rental + 'return', { orderNum }), () => {})

/**
 * Resolves to a bare string, as useDialDecrypted expects of its `decrypt`; an empty number becomes
 * a failure there.
 */
export const decryptRentalOrderMobile = (orderNum: read.Id) =>
  answerOf(httpClient.post(rental + 'mobile/decrypt', { orderNum }), payload =>
    read.text(read.record(payload).shopMobile),
  )

/** The order as the caller's `readOrder` reads it. The position gives the school's distance. */
export const getDrivingTestOrderDetail = <Order>(
  orderNum: string,
  { lat, lng, lon }: { lat?: read.Id; lng?: read.Id; lon?: read.Id },
  readOrder: (order: unknown) => Order,
) =>
  answerOf(
    httpClient.get('carport/drivingTest/orderDetail', { params: { orderNum, lat: lat || '', lon: lng || lon || '' } }),
    (payload): Order | undefined => read.list(payload, readOrder)[0],
  )
