/*
 * Lists, loads, cancels and deletes one-price orders, and fetches the dealer's number for one.
 * List and detail go through the same reader, so a card and its detail page work with the same
 * fields. Detail, cancel and delete take the order's `id`, while the number is asked for by
 * `orderNum`.
 */
import { answerOf, envelopeOf, httpClient, read, rowsOf } from '@/frame/server'
import { readerId } from '@/frame/session'
import { pageOfOrders } from '../api'

/**
 * Prices come out in cents except `guidePrice`. A missing status becomes NaN, which equals no
 * code, so it can't pass for 0, a reserved order. Of the dealer's number only its presence is
 * kept; `decryptOnePriceMobile` gets the number itself.
 */
function readOnePriceOrder(payload: unknown) {
  const order = read.record(payload)
  return {
    id: read.asSent(order.id),
    orderNum: read.asSent(order.orderNum),
    /** What the list's tracking events name the order by. */
    orderNumber: read.asSent(order.orderNumber),
    status: read.number(order.status, NaN),
    carId: read.asSent(order.carId),
    name: read.text(order.goodName),
    picture: read.text(order.img),
    /** The maker's price in yuan, as it goes to customer service. */
    guidePrice: read.asSent(order.price),
    cents: read.cents(order.shopPrice),
    createdAt: read.time(order.createTime),
    expiresAt: read.time(order.expiryTime),
    shopId: read.asSent(order.shopId),
    shopName: read.text(order.shopName),
    hasShopMobile: Boolean(order.shopMobile),
    /** Empty when the dealer has no credit left for WeChat contacts. */
    shopWechat: read.number(order.wechatClueMargin) ? read.text(order.merchantWechat) : '',
    provinceName: read.text(order.provinceName),
    cityName: read.text(order.cityName),
  }
}

export type OnePriceOrder = ReturnType<typeof readOnePriceOrder>

/**
 * Ends in a slash, so the paths added to it must start without one.
 */
const base = '/trade/car/v2/'

export const fetchOnePriceOrders = (page: number) =>
  rowsOf(
    httpClient.get(base + 'order/list', {
      params: { userId: readerId(), autherid: readerId(), ...pageOfOrders(page) },
    }),
    readOnePriceOrder,
  )

export const fetchOnePriceOrderDetail = (id: read.Id) =>
  answerOf(httpClient.get(base + 'order/detail', { params: { id } }), payload =>
    read.ifFilled(payload, readOnePriceOrder),
  )

/**
 * The answer's payload is dropped and success resolves to undefined, so the caller has to bring
 * its own copy of the order up to date.
 */
export const cancelOnePriceOrder = (id: read.Id) => answerOf(httpClient.post(base + 'cancel', { id }), () => {})

export const deleteOnePriceOrder = (id: read.Id) => answerOf(httpClient.post(base + 'deleteOrder', { id }), () => {})

/** The dealer's number, whatever the answer's code. */
export const decryptOnePriceMobile = async (orderNum: read.Id) =>
  read.text((await envelopeOf(httpClient.get(base + 'decryptMobile', { params: { orderNum } }))).data)
