import { reactive } from 'vue'
import { handOver } from './page'
import { read } from './server'

/*
 * The services that list and show orders may hear of a payment later than this view does. Until then no page may show
 * the order as unpaid, or offer to pay it again.
 */
const stored = handOver('paidOrders', numbers => read.list(numbers, read.text))
// The storage outlasts a reload; the set tells the pages that are open.
const paidNumbers = reactive(new Set<string>())

export const wasPaidHere = (orderNumber: read.Id) =>
  paidNumbers.has(String(orderNumber)) || Boolean(stored.peek()?.includes(String(orderNumber)))

export function rememberPayment(orderNumber: read.Id) {
  if (!orderNumber) return
  paidNumbers.add(String(orderNumber))
  stored.give([...(stored.peek() ?? []), String(orderNumber)])
}

/** The same for every kind of order. */
const unpaid = 0

/** Makes an order's status read `paid` in place of unpaid from the moment that it is paid here. */
export function heedingPayment<Order extends { status: number }>(order: Order, orderNumber: read.Id, paid: number) {
  let { status } = order
  return Object.defineProperty(order, 'status', {
    get: () => (status === unpaid && wasPaidHere(orderNumber) ? paid : status),
    set: (next: number) => (status = next),
  })
}
