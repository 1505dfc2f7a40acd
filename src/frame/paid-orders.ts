import { reactive } from 'vue'
import { installAnswer, type HostAnswers } from './host'
import { handOver, useVisit } from './page'
import { read } from './server'
import { trackEvent } from './tracking'
import { toast } from './ui/toast'

/*
 * The services that list and show orders may hear of a payment later than this view does. Until then no page may show
 * the order as unpaid, or offer to pay it again.
 */
const stored = handOver('paidOrders', numbers => read.list(numbers, read.text))
// The storage outlasts a reload; the set tells the pages that are open.
const paidNumbers = reactive(new Set<string>())

export const wasPaidHere = (orderNumber: read.Id) =>
  paidNumbers.has(String(orderNumber)) || Boolean(stored.peek()?.includes(String(orderNumber)))

function rememberPayment(orderNumber: read.Id) {
  if (!orderNumber) return
  paidNumbers.add(String(orderNumber))
  stored.give([...(stored.peek() ?? []), String(orderNumber)])
}

/** Makes an order's status read `paid` in place of `unpaid` from the moment that it is paid here. */
export function heedingPayment<Field extends string, Order extends Record<Field, number>>(
  order: Order,
  field: Field,
  orderNumber: read.Id,
  { unpaid = 0, paid }: { unpaid?: number; paid: number },
) {
  let status: number = order[field]
  return Object.defineProperty(order, field, {
    get: () => (status === unpaid && wasPaidHere(orderNumber) ? paid : status),
    set: (next: number) => (status = next),
  })
}

type PaymentAnswer = HostAnswers['payCallback']

interface HostPayment {
  slot: 'payCallback' | 'payNewCallback'
  /** The number that the order's pages show. The host may know the order by another. */
  orderNumber: read.Id
  /** Calls the host's operation. */
  start: () => void
  /** Whether the host says that the order is paid. Most services take only the number 0 for it. */
  isPaid?: (answer: PaymentAnswer) => boolean
  /** Asks the server whether it has received what the host calls paid. */
  confirm?: () => Promise<boolean>
  /** Runs after each answer, also when the reader has left the page. */
  track?: (isPaid: boolean, answer: PaymentAnswer) => void
  /** Runs after `track` while the reader is still on the page. */
  onAnswer: (isPaid: boolean, answer: PaymentAnswer) => unknown
}

/** Milliseconds that the host may take to cover the page. Until then a further tap is part of the same one. */
const openingTime = 1000
let openedAt = 0

/** Orders that the host calls paid, while their server is asked. */
const confirming = new Set<string>()

/**
 * Every payment goes through the function that this gives. The host's answer outlasts the page, because the next page
 * may show the same order: a payment is always remembered, and counts once. A host need not answer a cancel.
 */
export function useHostPayment() {
  const markVisit = useVisit()

  return function payAtHost({
    slot,
    orderNumber,
    start,
    isPaid = ({ code }) => code === 0,
    confirm,
    track,
    onAnswer,
  }: HostPayment) {
    if (!window.isClient) return void toast('请到app内打开支付')
    const hasStayed = markVisit()
    if (!hasStayed() || wasPaidHere(orderNumber) || Date.now() - openedAt < openingTime) return
    const number = String(orderNumber)
    if (confirming.has(number)) return void toast('支付结果确认中，请稍等')

    async function takeAnswer(answer: PaymentAnswer) {
      if (confirming.has(number) || wasPaidHere(orderNumber)) return
      let counts = isPaid(answer)
      if (counts && confirm) {
        confirming.add(number)
        counts = await confirm().finally(() => confirming.delete(number))
      }
      openedAt = 0
      if (counts) rememberPayment(orderNumber)
      track?.(counts, answer)
      if (hasStayed()) onAnswer(counts, answer)
    }
    installAnswer(slot, takeAnswer)
    openedAt = Date.now()
    start()
  }
}

/** Reports why the host says that an order isn't paid. */
export function trackFailedPayment({ code, data, msg }: PaymentAnswer) {
  if (code === 0) return
  const answer = { code, data: read.text(data, data ? JSON.stringify(data) : ''), msg }
  trackEvent('S_00000000000082', { apptype: '5000', ...answer, url: location.href, time: '', res: '' })
}
