/*
 * Talks to the server about booking a service and about the order that comes of it. Calls go out
 * by name, and their answers pass through readers that turn the server's field names and status
 * codes into the shapes the components use. ServiceOrder is derived from the reader, so changing
 * what it returns changes the type as well.
 */
import { answerOf, callByName, read } from '@/frame/server'

export interface Booking {
  name: string
  mobile: string
  provinceName: string
  cityName: string
  day: string
  way: string
  jobs: string[]
  remark: string
  pictures: string[]
  licence: string
}

/** In the order of the server's status codes. */
const states = ['unpaid', 'booked', 'finished', 'cancelled'] as const
export type OrderState = (typeof states)[number]

function readLine(value: unknown) {
  const row = read.record(value)
  return {
    name: read.text(row.name),
    picture: read.text(row.picture),
    note: read.text(row.spec),
    count: read.number(row.count, 1),
    cents: read.cents(row.price),
  }
}

/**
 * The status is an index into the list of states: 2 gives "finished". An index without an entry,
 * such as 7, reads as "cancelled", so the state is one of the four whatever the server sends.
 */
function readOrder(payload: unknown) {
  const order = read.record(payload)
  return {
    number: read.text(order.orderNumber),
    state: states[read.number(order.status, -1)] ?? 'cancelled',
    lines: read.list(order.goods, readLine),
    labourCents: read.cents(order.labourPrice),
    discountCents: read.cents(order.discount),
    totalCents: read.cents(order.totalPrice),
    name: read.text(order.name),
    mobile: read.text(order.mobile),
    shopName: read.text(order.shopName),
    shopPhone: read.text(order.shopPhone),
    createdAt: read.time(order.createTime),
    payableUntil: read.time(order.payDeadline),
    paidAt: read.time(order.payTime),
  }
}

export type ServiceOrder = ReturnType<typeof readOrder>

/** Gives the number of the new order. */
export const bookService = (booking: Booking) =>
  answerOf(callByName('bookModelService', { ...booking }), payload => read.text(read.record(payload).orderNumber))

export const fetchServiceOrder = (orderNumber: string) =>
  answerOf(callByName('fetchModelOrder', { orderNumber }), readOrder)

/**
 * One call covers all three changes, told apart by "change". The reader returns nothing, so
 * callers learn the new state by fetching the order again.
 */
export const changeServiceOrder = (orderNumber: string, change: 'pay' | 'cancel' | 'delete', reason = '') =>
  answerOf(callByName('changeModelOrder', { orderNumber, change, reason }), () => {})
