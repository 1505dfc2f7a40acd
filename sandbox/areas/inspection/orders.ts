/*
 * Builds inspection orders, both from a submitted form and from a table of seeds that covers each
 * state. Seeds go through orderOf like real forms, and ordersOf then sets the state and the times
 * that belong to it. Times are counted back from now, so a recent order stays payable whenever the
 * list is made. The main and the partner calls find and change the orders and phones through
 * ordersOf and phonesOf.
 */
import { remember } from '../../call.ts'
import { modelOf } from '../../data/vehicles.ts'
import { serialOf } from '../orders/book.ts'
import { cityGroups, schemeOf, schemes, stores } from './catalogue.ts'

const minute = 60_000

/** The service sends local times as "YYYY-MM-DD HH:mm:ss". */
export const minutesFromNow = (minutes: number) => new Date(Date.now() + minutes * minute).toLocaleString('sv')

/**
 * New phones are put in front by the captcha check in partner-api.ts, so this one is last once
 * others are added.
 */
export const phonesOf = remember(() => [{ phoneId: 71, phone: '13800000001' }])

/**
 * Hides the middle four digits: 13800000001 becomes 138****0001. It assumes numbers of eleven
 * digits.
 */
export const phoneRow = ({ phoneId, phone }: { phoneId: number; phone: string }) => ({
  phoneId,
  phoneText: `${phone.slice(0, 3)}****${phone.slice(7)}`,
})

/**
 * The total must equal the sum of its parts, 4500 and 1500. This one object is shared by the
 * quotes of door visits, so it must not be changed through an order.
 */
const doorFee = {
  colName: '上门服务费',
  colPrice: 6000,
  subDetails: [
    { colName: '交通费', colPrice: 4500 },
    { colName: '工时费', colPrice: 1500 },
  ],
}

/** An order as the form asked for it. A door visit gets 15 % off the inspection and pays for the way. */
export function orderOf(checkOrderNo: string, asked: Record<string, unknown>, userPhone: string, minutesAgo = 0) {
  // An unknown key falls back to the basic package instead of failing.
  const scheme = schemeOf(asked.schemeKey) ?? schemes[0]
  const model = modelOf(asked.seriesId)
  // Finding a store decides the kind of order. A missing or unknown orgId makes it a door visit,
  // with state 11, serviceWay 2 and the extra fee.
  const checkOrg = stores.find(({ orgId }) => orgId === Number(asked.orgId))
  // The percentage to be paid. A door visit for package 10003 costs 29900 * 85 / 100 = 25415, plus
  // 6000, so 31415; at a store it stays 29900.
  const discount = checkOrg ? 100 : 85
  return {
    checkOrderNo,
    userOrderState: checkOrg ? 21 : 11,
    serviceWay: checkOrg ? 1 : 2,
    schemeKey: scheme.schemeKey,
    schemeName: scheme.schemeName,
    schemeCoverImg: scheme.coverImg,
    subContent1: scheme.subContent1,
    userPhone,
    userPhoneId: asked.userPhoneId,
    seriesId: model?.goodId,
    brandName: model?.brand.brandName,
    cxiName: model?.goodName,
    veveName: model ? `${model.brand.brandName} ${model.goodName}` : asked.otherVeveName,
    checkDate: asked.checkDate,
    checkOrg,
    cityCode: asked.cityCode,
    city: cityGroups.flatMap(({ items }) => items).find(({ cityCode }) => cityCode === asked.cityCode)?.cityName,
    checkAddr: asked.checkAddr,
    location: { latitude: asked.latitude, longitude: asked.longitude },
    quoteDetails: [{ colName: '检测服务费', colPrice: scheme.listPrice, discount }, ...(checkOrg ? [] : [doorFee])],
    orderPrice: Math.round((scheme.listPrice * discount) / 100) + (checkOrg ? 0 : doorFee.colPrice),
    submitDate: minutesFromNow(-minutesAgo),
    userSubmitTime: minutesFromNow(-minutesAgo),
    quoteExpireTime: minutesFromNow(30 - minutesAgo),
    payFinishTime: '',
    cancelSubmitTime: '',
    cancelTime: '',
    reportNo: '',
    alterTagArr: [0],
    isRated: false,
  }
}

export type Order = ReturnType<typeof orderOf>

const atHome = {
  cityCode: '310100',
  checkAddr: '徐汇滨江（上海市徐汇区龙腾大道2555号）',
  latitude: 31.1836,
  longitude: 121.4628,
}

/**
 * The states run 11 waiting for the fee, 21 to be paid, 31 to be inspected, 41 being refunded, 51
 * done, 52 cancelled and 53 refunded. The text is a caption for examples.ts and does not enter the
 * order.
 */
type Seed = [shows: string, state: number, minutesOld?: number]

/** Without an age an order is some days old. */
export const written: Record<string, Seed> = {
  HV1001: ['待费用计算', 11, 12],
  HV1002: ['待支付', 21, 12],
  HV1003: ['待验车', 31],
  HV1004: ['退款中', 41],
  HV1005: ['已完成', 51],
  HV1006: ['已取消', 52],
  HV1007: ['已退款', 53],
  HV1008: ['支付超时', 21],
}
/** They fill three pages. */
const older = Object.fromEntries(
  Array.from({ length: 15 }, (_, index): [string, Seed] => [`HV${1051 + index}`, ['', index % 3 ? 51 : 52]]),
)

/**
 * Entries keep the order in which they are written, so younger orders come before older ones.
 */
export const ordersOf = remember((): Order[] =>
  Object.entries({ ...written, ...older }).map(([number, [, state, minutesOld]]) => {
    // With 1003 as the serial of HV1003, place is 2: 3000 minutes old, package 10003, series 1030
    // and store 303. Only the first two places are door visits.
    const place = serialOf(number) - 1001
    const minutesAgo = minutesOld ?? place * 1500
    // The inspection is set for three days after the order: 4320 minutes, cut down to the date.
    const asked = {
      schemeKey: 10003 - (place % 2),
      seriesId: 1010 + (place % 20) * 10,
      userPhoneId: 71,
      checkDate: minutesFromNow(4320 - minutesAgo).slice(0, 10),
      ...(place < 2 ? atHome : { orgId: 303 }),
    }
    // These fields must follow the spread, since orderOf has set them for a new order. Payment
    // falls 5 minutes after the order and cancelling 20 minutes after it. A refund in progress was
    // asked for 135 minutes ago, whatever the age of the order.
    return {
      ...orderOf(number, asked, '13800000001', minutesAgo),
      userOrderState: state,
      payFinishTime: [31, 41, 51, 53].includes(state) ? minutesFromNow(5 - minutesAgo) : '',
      cancelSubmitTime: state === 41 ? minutesFromNow(-135) : '',
      cancelTime: state >= 52 ? minutesFromNow(20 - minutesAgo) : '',
      reportNo: state === 51 ? `R${number.slice(2)}` : '',
      alterTagArr: [Number(state === 31)],
    }
  }),
)
