import { fetchAdvertsInOrder } from '@/frame/adverts/api'
import type { HostLocation } from '@/frame/host'
import { heedingPayment } from '@/frame/paid-orders'
import { answerOf, CallFailure, httpClient, read, rowsOf } from '@/frame/server'
import { getUserInfo } from '@/frame/session'
import { shownStatus, UsedCarOrderStatus } from './order-states'

export const orderPath = (action: string) => `transaction/second/hand/car/order/${action}`
export const ordersPerPage = 20

export function readOrder(raw: unknown) {
  const from = read.record(raw)
  // A missing status must not read as 0, which would offer a payment.
  const orderStatus = read.number(from.orderStatus, NaN)
  const party = (uid: unknown, name: unknown, avatar: unknown) => ({
    uid: read.asSent(uid),
    auther: read.text(name),
    avatar: read.text(avatar),
  })
  const order = {
    orderNum: read.asSent(from.orderNum),
    orderStatus,
    /** What the order's card shows: the server's status, or that of a refund. */
    status: shownStatus(orderStatus, read.number(from.appealStatus), read.number(from.refundStatus)),
    needsNewApp: read.number(from.orderType) === 11,
    /** The seller is paid to a collection account instead of a bank card. */
    paysToAccount: read.number(from.orderType) === 3,
    secondHandCarId: read.id(from.secondHandCarId),
    title: read.text(from.title),
    firstImage: read.text(from.firstImage),
    /** In yuan, as a report sends it back */
    orderPrice: read.asSent(from.orderPrice),
    cents: read.centsIfGiven(from.orderPrice),
    buyer: party(from.userId, from.userName, from.userAvatar),
    seller: party(from.sellUserId, from.sellUserName, from.sellUserAvatar),
    /** The seller hasn't been paid out yet. */
    isNoRemit: read.flag(from.isNoRemit),
    channelCode: read.asSent(from.channelCode),
    wayCode: read.asSent(from.wayCode),
  }
  return heedingPayment(order, 'status', order.orderNum, UsedCarOrderStatus)
}

export type UsedCarOrder = ReturnType<typeof readOrder>

function listData(payload: unknown) {
  if (!payload) throw new CallFailure({}, 'networkdataerror')
  return read.listData(payload)
}

function listOrders(action: string, type: string, page: number) {
  const params = { autherid: getUserInfo().uid, type, page, limit: ordersPerPage }
  return rowsOf(httpClient.get(orderPath(action), { params }), readOrder, listData)
}

export const listUsedCarBuyerOrders = (page: number) => listOrders('getBuyerOrderList', '1', page)
export const listUsedCarSellerOrders = (page: number) => listOrders('getSellerOrderList', '2', page)

function readAlert(payload: unknown) {
  const { title, message, subtitle, cancel, confirm } = read.record(payload)
  return {
    title: read.text(title),
    message: read.text(message),
    subtitle: read.text(subtitle),
    cancel: read.text(cancel) || '取消',
    confirm: read.text(confirm) || '确认',
  }
}

export type ReceiptAlert = ReturnType<typeof readAlert>

/** This path has a doubled slash after the base. The leading "." keeps the client from removing it. */
export const getUsedCarOrderAlert = (orderNum: read.Id) =>
  answerOf(
    httpClient.get(`.//${orderPath('messageAlert')}`, { params: { orderNum, uid: getUserInfo().uid } }),
    readAlert,
  )

/** The refusal of an agreement or a receipt when the seller has no account to be paid to. */
export const noPayeeCode = 22

const changeOrder = (action: string, orderNum: read.Id) =>
  answerOf(httpClient.post(orderPath(action), { autherid: getUserInfo().uid, orderNum }), () => {})

export const agreeUsedCarSale = (orderNum: read.Id) => changeOrder('agreeSell', orderNum)
export const confirmUsedCarReceived = (orderNum: read.Id) => changeOrder('receivedCar', orderNum)

const clientPage = 201

export const fetchOrderAdverts = ({ provinces = '', city = '', lat, lng }: Partial<HostLocation>) =>
  fetchAdvertsInOrder(clientPage, {
    provinceName: provinces,
    cityName: city,
    latitude: lat ?? '',
    longitude: lng ?? '',
  })
