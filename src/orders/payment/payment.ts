import { computed, h, shallowRef, watch } from 'vue'
import { AppCall } from '@/frame/host'
import { trackFailedPayment, useHostPayment } from '@/frame/host-payment'
import { onPageLeft, useCountdown, useVisit } from '@/frame/page'
import { doubtfulOrders, wasPaidHere } from '@/frame/paid-orders'
import type { read } from '@/frame/server'
import { trackEvent } from '@/frame/tracking'
import { openLayer } from '@/frame/ui/layer'
import { toast } from '@/frame/ui/toast'
import { checkUniteOrderPay } from './api'
import COrderPayment from './COrderPayment.vue'
import type { PayMethod } from './methods'

export interface Bill {
  orderId?: read.Id
  orderNumber: read.Id
  cents: number
  /** Energy that the order costs beside the money. */
  coins?: number
  /** The pay deadline in milliseconds, where it is known. */
  endTime?: number
  method: PayMethod
  /** The number of instalments. */
  eachNum?: read.Id
  /** False goes straight to the host's payment, for pages with a method chooser of their own. */
  showPayDialog?: boolean
  /** Posted at each start of a payment. */
  payBtnEventId?: string
}

/**
 * After "unknown" (the host was asked, and neither a payment nor a refusal is certain) the order counts as not paid, and
 * only the server knows its state: load it again. "lapsed": the deadline is past.
 */
type PayOutcome = 'paid' | 'unpaid' | 'lapsed' | 'unknown'

interface Attempt extends Bill {
  state: 'offered' | 'atHost' | 'closed' | 'paid'
  /** Whether the reader is still on the page that began it. */
  hasStayed: () => boolean
}

const hasLapsed = ({ endTime = Infinity }: Bill) => Date.now() >= endTime

/**
 * Pays orders through the host. `open` shows the payment sheet, which closes by itself before `onEnd` is called.
 * `onEnd` never runs after the page was left. It may not run at all, as a host need not answer a cancel: don't keep a
 * button locked until then. "paid" can follow another outcome when the host was still paying. The sheet also closes when
 * the page's order `isUnpaid` no more.
 */
export function usePayment(onEnd: (outcome: PayOutcome) => unknown, isUnpaid = () => true) {
  const markVisit = useVisit()
  const payAtHost = useHostPayment()
  const shown = shallowRef<Attempt>()
  const countdown = useCountdown(() => shown.value?.state === 'offered' && giveUp(shown.value, 'lapsed'))
  let removeSheet = () => {}

  function hide() {
    if (shown.value) removeSheet()
    shown.value = undefined
    countdown.stop()
  }
  onPageLeft(hide)
  watch(isUnpaid, isStillUnpaid => isStillUnpaid || hide())

  function giveUp(attempt: Attempt, outcome: PayOutcome) {
    if (attempt.state === 'closed' || attempt.state === 'paid') return
    attempt.state = 'closed'
    if (shown.value === attempt) hide()
    if (!attempt.hasStayed()) return
    // The order may go on reading unpaid until its server cancels it.
    if (outcome === 'lapsed') toast('支付超时')
    onEnd(outcome)
  }

  function succeed(attempt: Attempt) {
    attempt.state = 'paid'
    hide()
    toast('支付成功!')
    onEnd('paid')
  }

  function goPayment(attempt: Attempt) {
    if (wasPaidHere(attempt.orderNumber)) return succeed(attempt)
    const { method, orderId, orderNumber, cents, eachNum, payBtnEventId } = attempt
    payAtHost({
      slot: 'payCallback',
      orderNumber,
      async prepare() {
        if (hasLapsed(attempt)) {
          // Its server knows of no earlier payment.
          doubtfulOrders.remove(orderNumber)
          giveUp(attempt, 'lapsed')
        }
        return attempt.state !== 'closed'
      },
      start() {
        attempt.state = 'atHost'
        if (payBtnEventId) trackEvent(payBtnEventId)
        AppCall.pay({ method, orderId: orderId || '', hbNum: eachNum || '', orderNumber })
      },
      // A WeChat payment counts only when the server has received it.
      confirm: orderNumber ? () => checkUniteOrderPay(orderNumber, cents) : undefined,
      trustsHost: method === 'AliPay',
      track: (_, answer) => trackFailedPayment(answer),
      onAnswer: (isPaid, { code }) =>
        isPaid ? succeed(attempt) : giveUp(attempt, Number(code) ? 'unpaid' : 'unknown'),
    })
  }

  function show(attempt: Attempt) {
    const { orderNumber, cents, coins, method, endTime } = attempt
    shown.value = attempt
    // After the deadline the sheet closes at its first step.
    if (endTime) countdown.start(Math.max(1, (endTime - Date.now()) / 1000))
    removeSheet = openLayer(() =>
      h(COrderPayment, {
        orderNumber,
        cents,
        coins,
        method,
        secondsLeft: endTime && countdown.seconds.value,
        onPay: () => goPayment(attempt),
        onCancel: () => giveUp(attempt, attempt.state === 'offered' ? 'unpaid' : 'unknown'),
      }),
    )
  }

  function open(bill: Bill) {
    const hasStayed = markVisit()
    if (!hasStayed()) return
    hide()
    const method = AppCall.isAppVersionGreatThan('1.0.0') ? bill.method : 'wx'
    const attempt: Attempt = { ...bill, method, state: 'offered', hasStayed }
    if (bill.showPayDialog === false) goPayment(attempt)
    else show(attempt)
  }

  return { open, isOpen: computed(() => Boolean(shown.value)) }
}
