/*
 * Turns untyped server payloads into the typed records of the inspection pages. A reader opens its
 * payload with `record`, passes the fields through the converters of `read` and nests other
 * readers for stores, locations and fees. The exported types are inferred from the readers, so a
 * field added to a reader appears in its type at once. Orders and list rows take one more step
 * through `heeding`, which may depend on their state and id being converted already.
 */
import { heedingPayment } from '@/frame/paid-orders'
import { read } from '@/frame/server'
import { userOrderState } from './order-states'

const { asSent, list, number, record, text, time } = read

/**
 * Empty texts are dropped after the conversion, so an index here need not match the one in the
 * payload: "a", "" and "b" become "a" and "b".
 */
const texts = (value: unknown) => list(value, text).filter(Boolean)

/** A package of checks. Amounts are cents, here and in the other records. */
export function readScheme(payload: unknown) {
  // `factorArr` keeps at most two texts, counted after the empty ones are gone: "", "a", "b", "c"
  // gives "a" and "b".
  const raw = record(payload)
  return {
    schemeKey: number(raw.schemeKey),
    schemeName: text(raw.schemeName),
    coverImg: text(raw.coverImg),
    subContent1: text(raw.subContent1),
    subContent2: text(raw.subContent2),
    factorArr: texts(raw.factorArr).slice(0, 2),
    listPrice: number(raw.listPrice),
    introImgArr: texts(raw.introImgArr),
    sampleReportNo: text(raw.sampleReportNo),
  }
}
export type InspectionScheme = ReturnType<typeof readScheme>

/**
 * Coordinates pass through `asSent` and not `number`, so their users convert them, as
 * `navigateToStore` does with `Number`.
 */
export function readLocation(payload: unknown) {
  const { latitude, longitude } = record(payload)
  return { latitude: asSent(latitude), longitude: asSent(longitude) }
}

/**
 * Also reads the `checkOrg` inside an order, so a change here alters `InspectionOrder` as well as
 * `InspectionStore`.
 */
export function readStore(payload: unknown) {
  const raw = record(payload)
  return {
    orgId: asSent(raw.orgId),
    orgName: text(raw.orgName),
    orgAddr: text(raw.orgAddr),
    range: text(raw.range),
    location: readLocation(raw.location),
    orgImg: texts(raw.orgImg),
    businessTime: text(raw.businessTime),
    orgPhone: text(raw.orgPhone),
    serviceCase: texts(raw.serviceCase),
  }
}
export type InspectionStore = ReturnType<typeof readStore>

/**
 * Shared by a fee and its `subDetails`. A part has no discount and no parts of its own, so fees
 * nest one level deep.
 */
function readFeePart(payload: unknown) {
  const { colName, colPrice } = record(payload)
  return { colName: text(colName), colPrice: number(colPrice) }
}

function readFee(payload: unknown) {
  const { discount, subDetails } = record(payload)
  // A discount that reads as 0 or NaN becomes 100, the full price, for which `feeRows` shows no
  // badge. One of 85 stays 85.
  return {
    ...readFeePart(payload),
    /** The percentage of the price that is charged. */
    discount: number(discount) || 100,
    subDetails: list(subDetails, readFeePart),
  }
}
export type Fee = ReturnType<typeof readFee>

/**
 * Tells `heedingPayment` which field holds the state, which order it is, and the codes on either
 * side of payment: 21 unpaid, 31 paid. The constraint asks only for the id and the state, so the
 * detail and the list row can both pass their own shape.
 */
const heeding = <Order extends { checkOrderNo: read.Id; userOrderState: number }>(order: Order) =>
  heedingPayment(order, 'userOrderState', order.checkOrderNo, {
    unpaid: userOrderState.awaitingPayment,
    paid: userOrderState.awaitingInspection,
  })

export function readOrder(payload: unknown) {
  // `isDateChanged` looks at the first entry of `alterTagArr` alone: 1 followed by 3 is true,
  // while 3 followed by 1, or an empty list, is false.
  const raw = record(payload)
  // `userOrderState` is read as a number because `stateOf` looks it up by code and compares it
  // with `>`.
  return heeding({
    checkOrderNo: asSent(raw.checkOrderNo),
    userOrderState: number(raw.userOrderState),
    schemeKey: number(raw.schemeKey),
    serviceWay: number(raw.serviceWay),
    userPhone: text(raw.userPhone),
    userPhoneId: asSent(raw.userPhoneId),
    brandName: text(raw.brandName),
    cxiName: text(raw.cxiName),
    veveName: text(raw.veveName),
    seriesId: asSent(raw.seriesId),
    modelId: asSent(raw.modelId),
    city: text(raw.city),
    cityCode: asSent(raw.cityCode),
    checkAddr: text(raw.checkAddr),
    location: readLocation(raw.location),
    checkOrg: readStore(raw.checkOrg),
    checkDate: text(raw.checkDate),
    isDateChanged: list(raw.alterTagArr, number)[0] === 1,
    quoteDetails: list(raw.quoteDetails, readFee),
    orderPrice: number(raw.orderPrice),
    quoteExpireTime: time(raw.quoteExpireTime),
    userSubmitTime: time(raw.userSubmitTime),
    cancelSubmitTime: time(raw.cancelSubmitTime),
    cancelTime: time(raw.cancelTime),
    payFinishTime: time(raw.payFinishTime),
    reportNo: text(raw.reportNo),
  })
}
export type InspectionOrder = ReturnType<typeof readOrder>

/**
 * A row carries the name and cover of its package, which `readOrder` leaves out, and lacks the
 * fees, times and store. Neither record can stand in for the other.
 */
export function readOrderRow(payload: unknown) {
  const raw = record(payload)
  return heeding({
    checkOrderNo: asSent(raw.checkOrderNo),
    userOrderState: number(raw.userOrderState),
    serviceWay: number(raw.serviceWay),
    schemeKey: number(raw.schemeKey),
    schemeName: text(raw.schemeName),
    schemeCoverImg: text(raw.schemeCoverImg),
    subContent1: text(raw.subContent1),
    submitDate: text(raw.submitDate),
    orderPrice: number(raw.orderPrice),
  })
}
export type OrderRow = ReturnType<typeof readOrderRow>

export function readPayWay(payload: unknown) {
  const { channelCode, wayCode, wayName, logo } = record(payload)
  return { channelCode: asSent(channelCode), wayCode: asSent(wayCode), wayName: text(wayName), logo: text(logo) }
}

export function readPhone(payload: unknown) {
  const { phoneId, phoneText } = record(payload)
  return { phoneId: asSent(phoneId), phoneText: text(phoneText) }
}

export function readCity(payload: unknown) {
  const { cityCode, cityName } = record(payload)
  return { cityCode: asSent(cityCode), cityName: text(cityName) }
}
export type City = ReturnType<typeof readCity>

export function readBrand(payload: unknown) {
  const { brandId, brandName, imgPath } = record(payload)
  return { brandId: asSent(brandId), brandName: text(brandName), imgPath: text(imgPath) }
}
export type InspectionBrand = ReturnType<typeof readBrand>

/**
 * `type` becomes text, which `seriesSections` relies on: it tests the value with a pattern and
 * groups by strict equality.
 */
export function readSeries(payload: unknown) {
  const { seriesId, cxiName, type } = record(payload)
  return { seriesId: asSent(seriesId), cxiName: text(cxiName), type: text(type) }
}
export type InspectionSeries = ReturnType<typeof readSeries>

/** Cities and brands come in labelled groups. */
export const readGroups = <Item>(payload: unknown, readItem: (item: unknown) => Item) =>
  list(payload, record).map(({ group, items }) => ({ group: text(group), items: list(items, readItem) }))
