/*
 * Talks to the server about refuelling: a station with its grades and guns, the payment code, the
 * rider's records and feedback on a shop. The look-ups share one helper that adds the signed-in
 * rider's mobile number to the query, while feedback is posted with a uid instead.
 */
import { answerOf, apiBase, CallFailure, httpClient, read, rowsOf } from '@/frame/server'
import { getUserInfo } from '@/frame/session'

const service = apiBase.BASE + 'carport/business/'

/** The refuelling partner knows a rider by the mobile number. */
const lookUp = (path: string, params = {}) =>
  httpClient.get(service + path, { params: { ...params, phone: getUserInfo().mobile } })

function readGrade(row: unknown) {
  const { oilNo, oilName, gunNos } = read.record(row)
  return {
    oilNo: read.text(oilNo),
    name: read.text(oilName),
    guns: read.list(gunNos, gun => read.text(read.record(gun).gunNo)),
  }
}

function readStation(payload: unknown) {
  const { logo, shopName, oilPriceList } = read.record(payload)
  // Only a leading grade 0 is moved, to the end: 0, 92, 95 becomes 92, 95, 0.
  const grades = read.list(oilPriceList, readGrade)
  // Grade 0 is diesel, which riders hardly want first.
  if (grades[0]?.oilNo === '0') grades.push(...grades.splice(0, 1))
  return { logo: read.text(logo), name: read.text(shopName), grades }
}

export type GasStationDetail = ReturnType<typeof readStation>

/**
 * An empty payload gives undefined, so that a caller can tell it from a station with blank fields.
 */
export const fetchGasStationDetail = (station: { gasId: string; shopId: string }) =>
  answerOf(lookUp('lbs/gas/up', station), payload => (payload ? readStation(payload) : undefined))

/** The one-time code that lets the rider pay on the partner's page. */
export async function fetchGasAuthCode() {
  const code = await answerOf(lookUp('lbs/getAuthCode'), read.text)
  // An answer without a code counts as a failed call, so a caller that gets a result has a filled
  // code.
  if (!code) throw new CallFailure({ code: 0 }, 'common')
  return code
}

function readRecord(row: unknown) {
  const record = read.record(row)
  // The paid state is recognised by its Chinese name. If the server's wording changed, paid
  // records would show the time of the order instead of the payment.
  const state = read.text(record.orderStatusName)
  return {
    station: read.text(record.gasName),
    state,
    orderedAt: read.time(record.orderTime),
    shownTime: read.time(state === '已支付' ? record.payTime : record.orderTime),
    amount: read.text(record.amountPay),
    writeOffCode: read.text(record.qrCode4PetroChina),
  }
}

export type RefuelRecord = ReturnType<typeof readRecord>

export const recordsPerPage = 20

export const fetchRefuelRecords = (pageIndex: number) =>
  rowsOf(lookUp('lbs/record', { pageIndex, pageSize: recordsPerPage }), readRecord)

export interface ShopFeedback {
  uid: read.Id
  shopId: string
  /** The group and the kind of the error. */
  module: number
  category: number
}

/**
 * The answer's content is dropped.
 */
export const submitShopFeedback = (feedback: ShopFeedback) =>
  answerOf(httpClient.post(service + 'shop/user/feedback', feedback), () => {})
