import { ref } from 'vue'
import { handOver } from './page'
import { read } from './server'
import { ownLocal } from './session'

/*
 * The services that list and show orders may hear of a payment later than the app does. Until then no page may show
 * the order as unpaid, or offer to pay it again.
 */
const serviceDelay = 60 * 60_000
/** Counts the moments at which what is stored may have changed: what pages show of it follows. */
const changes = ref(0)

/** Orders to which something has happened of late. All views of the app read them, also after the app was closed. */
function recentOrders(key: string) {
  const times = handOver(key, read.record, ownLocal)
  /** Holds them for the open view also when the storage is full or the clock is set forward. */
  const ofThisView = new Map<string, number>()
  const timeOf = (orderNumber: read.Id) =>
    Math.max(ofThisView.get(String(orderNumber)) ?? 0, read.number(times.peek()?.[orderNumber]))
  const isRecent = (orderNumber: read.Id) => Date.now() - timeOf(orderNumber) < serviceDelay
  const has = (orderNumber: read.Id) => ofThisView.has(String(orderNumber)) || isRecent(orderNumber)

  function add(orderNumber: read.Id) {
    if (!orderNumber) return
    ofThisView.set(String(orderNumber), Date.now())
    const earlier = Object.entries(times.peek() ?? {}).filter(([number]) => isRecent(number))
    times.give(Object.fromEntries([...earlier, [orderNumber, Date.now()]]))
    changes.value++
  }

  function remove(orderNumber: read.Id) {
    ofThisView.delete(String(orderNumber))
    times.give({ ...times.peek(), [orderNumber]: 0 })
    changes.value++
  }

  function removeOld(orderNumber: read.Id) {
    if (!isRecent(orderNumber) && ofThisView.delete(String(orderNumber))) changes.value++
  }
  return { has, timeOf, add, remove, removeOld }
}

export const paidOrders = recentOrders('paidOrders')
/** The host may have been paid for them: their server is asked before they go there again. */
export const doubtfulOrders = recentOrders('doubtfulOrders')
/** Their time to pay counts from here: the phone's clock may differ from the server's. */
export const placedOrders = recentOrders('placedOrders')

/** Called when another view may have stored a payment. */
export const heedPayments = () => void changes.value++

export function wasPaidHere(orderNumber: read.Id) {
  void changes.value
  return paidOrders.has(orderNumber)
}

/** Whether a payment has begun of which nothing is certain yet: the order doesn't read cancelled then. */
export function isInDoubt(orderNumber: read.Id) {
  void changes.value
  return doubtfulOrders.has(orderNumber)
}

/**
 * Makes an order's status read `paid` in place of `unpaid` from the moment that it is paid here. That holds for this very
 * record: a copy keeps the status of its moment.
 */
export function heedingPayment<Field extends string, Order extends Record<Field, number>>(
  order: Order,
  field: Field,
  orderNumber: read.Id,
  { unpaid = 0, paid }: { unpaid?: number; paid: number },
) {
  let status: number = order[field]
  // This is its server's answer: it ends a doubt that is older than the delay.
  doubtfulOrders.removeOld(orderNumber)
  return Object.defineProperty(order, field, {
    get: () => (status === unpaid && wasPaidHere(orderNumber) ? paid : status),
    set: (next: number) => (status = next),
  })
}
