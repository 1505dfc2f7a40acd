/*
 * Wraps the calls of the inspection service in functions that mostly hand back typed records
 * instead of raw payloads. Most calls go to the partner through `callInspectionApi`. Creating,
 * cancelling and paying an order go through the main API with the partner's token in the body, and
 * the pay ways come from there without it. Failures aren't caught here, so callers have to handle
 * the rejections.
 */
import { wasPaidHere } from '@/frame/paid-orders'
import { answerOf, httpClient, read } from '@/frame/server'
import { getUserInfo } from '@/frame/session'
import { answerWithToken, callInspectionApi, mainApiPath } from './client'
import {
  readBrand,
  readCity,
  readGroups,
  readOrder,
  readOrderRow,
  readPayWay,
  readPhone,
  readScheme,
  readSeries,
  readStore,
} from './records'

const { list, number, record, text, time } = read

/** Told when the service refuses a load without giving a reason. */
export const loadFailure = '获取数据失败，请稍后再试'

/**
 * Resolves with the payload still unread; the caller picks the reader that fits.
 */
const get = (path: string, params?: Record<string, unknown>) => callInspectionApi('get', path, params)

/** Keys come from the page's address and must stay one segment of the path. */
const segment = (key: read.Id) => encodeURIComponent(String(key).replace(/^\.+$/, ''))

/**
 * An empty payload gives undefined and not a scheme with blank fields, so callers can tell that
 * nothing was found.
 */
async function fetchScheme(path: string) {
  const payload = await get(path)
  return payload ? readScheme(payload) : undefined
}

/**
 * `segment` turns a key like "a/b" into "a%2Fb". Encoding leaves dots alone, so a key of nothing
 * but dots is emptied first: ".." would otherwise lead to another path.
 */
export const fetchInspectionScheme = (key: read.Id) => fetchScheme(`/scheme/${segment(key)}`)
export const fetchInspectionSchemeInfo = (key: read.Id) => fetchScheme(`/scheme/info/${segment(key)}`)

/** The key of the package that the series needs in place of the chosen one; 0 when the chosen one fits. */
export const fetchInspectionPrePrice = async (schemeKey: read.Id, seriesId: read.Id) =>
  number(
    record(await callInspectionApi('post', '/order/check/pre-price', { schemeKey, seriesId, hasTbtc: 0 })).newSchemeKey,
  )

export const fetchInspectionCities = async () => readGroups(await get('/center/city/label-group'), readCity)

/** The stores nearest to "latitude,longitude", and how many there are in all. */
export async function fetchInspectionStores(location: string) {
  // No page number or size is sent, so the list may be just the first part: `total` can be larger
  // than `stores.length`.
  const page = record(await get('/check-org/page', { location }))
  return { stores: list(page.list, readStore), total: number(page.total) }
}

/**
 * Takes no location, but uses the same reader as the nearest stores, so both give records of one
 * shape.
 */
export const fetchInspectionStorePoints = async () => list(await get('/check-org/points'), readStore)

export const fetchInspectionBrands = async () => readGroups(await get('/center/brand/group'), readBrand)

export const fetchInspectionSeries = async (brandId: read.Id) =>
  list(await get('/center/series/label', { brandId }), readSeries)

export const fetchSavedPhones = async () => list(await get('/center/phone/list'), readPhone)

export const sendInspectionCaptcha = (phoneNumber: string) => get('/get/captcha', { phoneNumber })

/**
 * The answer to an accepted code is read as a phone, in the same shape as the entries of
 * `fetchSavedPhones`.
 */
export const checkInspectionCaptcha = (phoneNumber: string, captcha: string) =>
  callInspectionApi('post', '/check/captcha', { phoneNumber, captcha }).then(readPhone)

/**
 * Pages count from 1: with 3 pages in all, page 2 has a next one and page 3 hasn't. Counting from
 * 0 would promise one page too many.
 */
export async function fetchInspectionOrders(pageNum: number) {
  const page = record(await get('/order/check/page', { pageSize: 10, pageNum }))
  return { rows: list(page.list, readOrderRow), haveNextPage: pageNum < number(page.pages) }
}

export async function fetchInspectionOrder(orderNo: string) {
  const payload = await get(`/order/check/${segment(orderNo)}`)
  return payload ? readOrder(payload) : undefined
}

export const fetchInspectionReportNo = async (checkOrderNo: read.Id) =>
  text(record(await get('/report/info', { checkOrderNo })).reportNo)

export const urgeInspectionOrder = (orderNo: read.Id) =>
  callInspectionApi('put', `/order/check/urgent/${segment(orderNo)}`)

export const revokeInspectionCancel = (orderNo: read.Id) =>
  callInspectionApi('put', `/order/check/cancel-revoke/${segment(orderNo)}`)

/** Stars from 1 to 5: overall, for the checks, the inspector and the report. */
export type Scores = Record<'sum' | 'xm' | 'jcs' | 'bg', number>

/**
 * The scores are spread into the body, so the keys of `Scores` are the field names that the
 * service receives; renaming one changes the request.
 */
export const appraiseInspectionOrder = (checkOrderNo: read.Id, scores: Scores, comment: string) =>
  callInspectionApi('put', '/order/check/appraise', { checkOrderNo, ...scores, comment })

export async function fetchInspectionPayInfo(orderNo: string) {
  const payload = await get(`/order/check/pay-info/${segment(orderNo)}`)
  if (!payload) return undefined
  const { orderPrice, payState, payFinishTime, expireTime } = record(payload)
  return {
    orderPrice: number(orderPrice),
    // A getter, so that `wasPaidHere` is asked at each reading and a payment made since the load
    // can count without another request. `payState` stays as loaded. Spreading the object into
    // another would fix the value at that moment.
    get isPaid() {
      return number(payState) === 3 || wasPaidHere(orderNo)
    },
    payFinishTime: text(payFinishTime),
    expireTime: time(expireTime),
  }
}

/** The main API passes these calls on to the partner, with the partner's token from their body. */
const postToMainApi = (path: string, body: object) =>
  answerWithToken(token => httpClient.post(`${mainApiPath}/order/${path}`, { ...body, token }), record)

export async function createInspectionOrder(order: object, verifiedMobile: string) {
  const { uid, mobile = '' } = getUserInfo()
  // `mobile` is the verified number, or the account's own when that is empty; `veveMobile` is the
  // account's own either way. With A verified and B in the account, A and B are sent; with nothing
  // verified, B twice.
  const reader = { uid, mobile: verifiedMobile || mobile, veveMobile: mobile }
  // `reader` is spread after `order`, so the session's uid and these numbers win over fields of
  // the same name in the order.
  const created = await postToMainApi('create/hv/order', { ...order, ...reader, noNeedToken: true })
  return { checkOrderNo: read.asSent(created.checkOrderNo), userOrderState: number(created.userOrderState) }
}

/**
 * The order's number travels in the body here, not in the path, so it needs no `segment`.
 */
export const cancelInspectionOrder = (checkOrderNo: read.Id, cancelDesc: string) =>
  postToMainApi('check/cancel', { checkOrderNo, cancelDesc })

/** Gives the number under which the host can take the payment. */
export async function payInspectionOrder(checkOrderNo: string) {
  // Read when paying, not taken from the order: the payment runs under the account that is logged
  // in at that moment.
  const { uid, mobile } = getUserInfo()
  return read.asSent((await postToMainApi('pay', { checkOrderNo, noNeedToken: true, mobile, uid })).orderNum)
}

const inspectionAppId = 28

/**
 * Goes through `answerOf` and not `answerWithToken`, so asking for the pay ways never sets off a
 * login at the partner.
 */
export const fetchPayWays = () =>
  answerOf(httpClient.get('pirate/unite/order/pay/payWays', { params: { appId: inspectionAppId } }), payload =>
    list(payload, readPayWay),
  )
