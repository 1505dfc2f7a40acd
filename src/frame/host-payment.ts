import { installAnswer, type HostAnswers } from './host'
import { optional, underMask, useVisit } from './page'
import { doubtfulOrders, heedPayments, paidOrders, wasPaidHere } from './paid-orders'
import { read } from './server'
import { trackEvent } from './tracking'
import { messageBox } from './ui/message-box'
import { toast } from './ui/toast'

type PaymentAnswer = HostAnswers['payCallback']

interface HostPayment {
  slot: 'payCallback' | 'payNewCallback'
  /** The number that the order's pages show. The host may know the order by another. */
  orderNumber: read.Id
  /** Gets what `start` needs, after the server was asked about an earlier payment. False ends the tap. */
  prepare?: () => Promise<boolean>
  /** Calls the host's operation. */
  start: () => void
  /** Whether the host says that the order is paid. Most services take only the number 0 for it. */
  isPaid?: (answer: PaymentAnswer) => boolean
  /** Asks the server whether it has received what the host calls paid, or may have paid. Rejects when nobody answers. */
  confirm?: () => Promise<boolean>
  /** The host's word is enough. `confirm` is only asked about an earlier payment. */
  trustsHost?: boolean
  /** Runs after each answer, also when the reader has left the page. */
  track?: (isPaid: boolean, answer: PaymentAnswer) => void
  /** Runs after `track` while the reader is still on the page, and has read of a payment that nobody confirms. */
  onAnswer: (isPaid: boolean, answer: PaymentAnswer) => unknown
}

/** Milliseconds that the host may take to cover the page, and to answer once the page shows again. */
const hostDelay = 5000
/** The newest payment, until the host answers. Its time counts from the start, then from the return to the page. */
let unanswered: { since: number; hasReturned: boolean } | undefined
const isHostAwaited = () => unanswered !== undefined && performance.now() - unanswered.since < hostDelay

document.addEventListener('visibilitychange', () => {
  heedPayments()
  if (!unanswered) return
  // Between its cashier and a payment app the host may show the page for a moment.
  if (document.hidden && isHostAwaited()) unanswered.hasReturned = false
  if (!document.hidden && !unanswered.hasReturned) unanswered = { since: performance.now(), hasReturned: true }
})

/** Paying again may cost twice: the reader has to know. */
const unconfirmed = {
  message: '支付失败，稍后进入订单管理页核实订单状态，不要重复发起支付',
  confirmButtonText: '知道了',
}

/** Orders whose server is being asked, and whether the host has called them paid meanwhile. */
const confirming = new Map<string, boolean>()

/** Why the order can't go to the host now; empty when it can. */
function paymentComplaint(orderNumber: read.Id) {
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
    prepare,
    start,
    isPaid = ({ code }) => code === 0,
    confirm,
    trustsHost = false,
    track,
    onAnswer,
  }: HostPayment) {
    const number = String(orderNumber)
    const hasStayed = markVisit()
    /** The order may have been paid earlier, or an answer of the host left that open: a later no changes nothing about it. */
    let isDoubtful = doubtfulOrders.has(orderNumber)

    function mayStart() {
      const complaint = hasStayed() && paymentComplaint(orderNumber)
      if (complaint) toast(complaint)
      return complaint === ''
    }

    /** Without an answer `isReceived` stays unset. */
    async function askServer(question: () => Promise<boolean>) {
      doubtfulOrders.add(orderNumber)
      confirming.set(number, false)
      try {
        const isReceived = await optional(hasStayed() ? underMask(question()) : question())
        return { isReceived, isCalledPaid: confirming.get(number) }
      } finally {
        confirming.delete(number)
      }
    }

    async function end(counts: boolean, answer: PaymentAnswer) {
      if (counts) paidOrders.add(orderNumber)
      track?.(counts, answer)
      const isUnconfirmed = !counts && isPaid(answer)
      if (isUnconfirmed && hasStayed() && (await messageBox(unconfirmed)) !== 'confirm') return
      // The host may have repeated itself while the reader read that.
      if (hasStayed() && (counts || !wasPaidHere(orderNumber))) onAnswer(counts, answer)
    }

    async function settle(answer: PaymentAnswer) {
      const counts = isPaid(answer) && (trustsHost || !confirm || (await askServer(confirm)).isReceived)
      end(Boolean(counts), answer)
    }

    function takeAnswer(answer: PaymentAnswer) {
      unanswered = undefined
      if (wasPaidHere(orderNumber)) return
      if (confirming.has(number)) return void (isPaid(answer) && confirming.set(number, true))
      // Only a code other than 0 is a no. Anything else may stand for a payment, or says as little as silence.
      isDoubtful ||= !Number(answer.code)
      if (!isDoubtful) doubtfulOrders.remove(orderNumber)
      settle(answer)
    }

    if (!mayStart()) return
    if (confirm && isDoubtful) {
      const { isReceived, isCalledPaid } = await askServer(confirm)
      if (isCalledPaid && !isReceived) return settle({ code: 0 })
      if (isReceived !== false) return end(Boolean(isReceived), { code: 0 })
      if (!mayStart()) return
    }
    if (prepare && !((await prepare()) && mayStart())) return
    installAnswer(slot, takeAnswer)
    doubtfulOrders.add(orderNumber)
    unanswered = { since: performance.now(), hasReturned: false }
    start()
  }
}

/** Reports why the host says that an order isn't paid. */
export function trackFailedPayment({ code, data, msg }: PaymentAnswer) {
  if (code === 0) return
  const answer = { code, data: read.text(data, data ? JSON.stringify(data) : ''), msg }
  trackEvent('S_00000000000082', { apptype: '5000', ...answer, url: location.href, time: '', res: '' })
}
