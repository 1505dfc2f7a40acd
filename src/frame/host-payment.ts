import { installAnswer, type HostAnswers } from './host'
import { optional, underMask, useVisit } from './page'
import { claimedOrders, heedPayments, paidOrders, wasPaidHere } from './paid-orders'
import { read } from './server'
import { trackEvent } from './tracking'
import { toast } from './ui/toast'

type PaymentAnswer = HostAnswers['payCallback']

interface HostPayment {
  slot: 'payCallback' | 'payNewCallback'
  /** The number that the order's pages show. The host may know the order by another. */
  orderNumber: read.Id
  /** Calls the host's operation. */
  start: () => void
  /** Whether the host says that the order is paid. Most services take only the number 0 for it. */
  isPaid?: (answer: PaymentAnswer) => boolean
  /** Asks the server whether it has received what the host calls paid, or may have paid. Rejects when nobody answers. */
  confirm?: () => Promise<boolean>
  /** The host's word is enough. `confirm` is only for an earlier payment, unanswered or by another method. */
  trustsHost?: boolean
  /** Runs after each answer, also when the reader has left the page. */
  track?: (isPaid: boolean, answer: PaymentAnswer) => void
  /** Runs after `track` while the reader is still on the page. */
  onAnswer: (isPaid: boolean, answer: PaymentAnswer) => unknown
}

/** Milliseconds that the host may take to cover the page, and to answer once the page shows again. */
const hostDelay = 5000
/** The payment that the host hasn't answered. Its time counts from the start, then from the return to the page. */
let unanswered: { number: string; since: number; hasReturned: boolean } | undefined
const isHostAwaited = () => unanswered !== undefined && performance.now() - unanswered.since < hostDelay

document.addEventListener('visibilitychange', () => {
  heedPayments()
  if (!unanswered) return
  // Between its cashier and a payment app the host may show the page for a moment.
  if (document.hidden && isHostAwaited()) unanswered.hasReturned = false
  if (!document.hidden && !unanswered.hasReturned)
    unanswered = { ...unanswered, since: performance.now(), hasReturned: true }
})

/** Orders whose server is being asked. */
const confirming = new Set<string>()

/** Why the order can't go to the host now; empty when it can. */
export function paymentComplaint(orderNumber: read.Id) {
  heedPayments()
  if (!window.isClient) return '请到app内打开支付'
  if (wasPaidHere(orderNumber)) return '订单已支付'
  return isHostAwaited() || confirming.has(String(orderNumber)) ? '支付处理中，请稍等' : ''
}

/**
 * Every payment goes through the function that this gives. The host's answer outlasts the page, because the next page
 * may show the same order: a payment is always remembered, and counts once. A host need not answer a cancel.
 */
export function useHostPayment() {
  const markVisit = useVisit()

  return async function payAtHost({
    slot,
    orderNumber,
    start,
    isPaid = ({ code }) => code === 0,
    confirm,
    trustsHost = false,
    track,
    onAnswer,
  }: HostPayment) {
    const number = String(orderNumber)
    const hasStayed = markVisit()

    function mayStart() {
      const complaint = hasStayed() && paymentComplaint(orderNumber)
      if (complaint) toast(complaint)
      return complaint === ''
    }

    /** Gives nothing when the server can't be reached. */
    function askServer(question: () => Promise<boolean>) {
      claimedOrders.add(orderNumber)
      confirming.add(number)
      const answer = hasStayed() ? underMask(question()) : question()
      return optional(answer).finally(() => confirming.delete(number))
    }

    function end(counts: boolean, answer: PaymentAnswer) {
      if (counts) paidOrders.add(orderNumber)
      track?.(counts, answer)
      if (hasStayed()) onAnswer(counts, answer)
    }

    async function takeAnswer(answer: PaymentAnswer) {
      unanswered = undefined
      if (confirming.has(number) || wasPaidHere(orderNumber)) return
      end(isPaid(answer) && (trustsHost || !confirm || Boolean(await askServer(confirm))), answer)
    }

    if (!mayStart()) return
    if (confirm && (claimedOrders.has(orderNumber) || unanswered?.number === number)) {
      const isReceived = await askServer(confirm)
      if (isReceived !== false) return end(Boolean(isReceived), { code: 0 })
      if (!mayStart()) return
    }
    installAnswer(slot, takeAnswer)
    unanswered = { number, since: performance.now(), hasReturned: false }
    start()
  }
}

/** Reports why the host says that an order isn't paid. */
export function trackFailedPayment({ code, data, msg }: PaymentAnswer) {
  if (code === 0) return
  const answer = { code, data: read.text(data, data ? JSON.stringify(data) : ''), msg }
  trackEvent('S_00000000000082', { apptype: '5000', ...answer, url: location.href, time: '', res: '' })
}
