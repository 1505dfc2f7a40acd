import { computed, h, shallowRef } from 'vue'
import { rememberPayment, wasPaidHere } from '@/frame/paid-orders'
import { AppCall, installAnswer, type HostAnswers } from '@/frame/host'
import { onPageLeft, optional, underMask, useCountdown, useVisit } from '@/frame/page'
import type { read } from '@/frame/server'
import { trackEvent } from '@/frame/tracking'
import { openLayer } from '@/frame/ui/layer'
import { messageBox } from '@/frame/ui/message-box'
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
  /** The pay deadline in milliseconds. */
  endTime: number
  method: PayMethod
  /** The number of instalments. */
  eachNum?: read.Id
  /** False goes straight to the host's payment, for pages with a method chooser of their own. */
  showPayDialog?: boolean
  /** Posted at each start of a payment. */
  payBtnEventId?: string
}

/**
 * After "lapsed" (the deadline is past) and "unknown" (the host was asked, and neither a payment nor a refusal is
 * certain) the order counts as not paid, and only the server knows its state: load it again.
 */
type PayOutcome = 'paid' | 'unpaid' | 'lapsed' | 'unknown'

interface Attempt extends Bill {
  state: 'offered' | 'atHost' | 'checking' | 'closed' | 'paid'
  /** Whether the reader is still on the page that began it. */
  hasStayed: () => boolean
}

const unconfirmed = '支付失败，稍后进入订单管理页核实订单状态，不要重复发起支付'

const hasLapsed = ({ endTime }: Bill) => Date.now() >= endTime

/** The host's word is enough for Alipay. A WeChat payment counts only when the server has received it. */
async function isConfirmed({ method, orderNumber, cents, hasStayed }: Attempt) {
  if (method === 'AliPay' || !orderNumber) return true
  const check = checkUniteOrderPay(orderNumber, cents)
  return optional(hasStayed() ? underMask(check) : check)
}

/**
 * Pays orders through the host. `open` shows the payment sheet, which closes by itself before `onEnd` is called.
 * `onEnd` never runs after the page was left. It may not run at all, as a host need not answer a cancel: don't keep a
 * button locked until then. "paid" can follow another outcome when the host was still paying.
 */
export function usePayment(onEnd: (outcome: PayOutcome) => unknown) {
  const markVisit = useVisit()
  const shown = shallowRef<Attempt>()
  const countdown = useCountdown(() => shown.value?.state === 'offered' && giveUp(shown.value, 'lapsed'))
  let removeSheet = () => {}

  function hide() {
    if (shown.value) removeSheet()
    shown.value = undefined
    countdown.stop()
  }
  onPageLeft(hide)

  function giveUp(attempt: Attempt, outcome: PayOutcome) {
    if (attempt.state === 'closed' || attempt.state === 'paid') return
    attempt.state = 'closed'
    if (shown.value === attempt) hide()
    if (attempt.hasStayed()) onEnd(hasLapsed(attempt) ? 'lapsed' : outcome)
  }

  function succeed(attempt: Attempt) {
    attempt.state = 'paid'
    rememberPayment(attempt.orderNumber)
    if (!attempt.hasStayed()) return
    hide()
    toast('支付成功!')
    onEnd('paid')
  }

  async function confirmPayment(attempt: Attempt) {
    attempt.state = 'checking'
    if (await isConfirmed(attempt)) return succeed(attempt)
    if (attempt.hasStayed()) await messageBox({ message: unconfirmed, confirmButtonText: '知道了' })
    giveUp(attempt, 'unknown')
  }

  function takeAnswer(attempt: Attempt, { code, data, msg }: HostAnswers['payCallback']) {
    if (attempt.state === 'checking' || attempt.state === 'paid') return
    if (code === 0) return void confirmPayment(attempt)
    const report = { code, data: data && typeof data === 'object' ? JSON.stringify(data) : String(data ?? ''), msg }
    trackEvent('S_00000000000082', { apptype: '5000', ...report, url: location.href, time: '', res: '' })
    giveUp(attempt, Number(code) ? 'unpaid' : 'unknown')
  }

  function goPayment(attempt: Attempt) {
    if (!window.isClient) return void toast('请到app内打开支付')
    if (attempt.state === 'checking') return
    if (wasPaidHere(attempt.orderNumber)) return succeed(attempt)
    if (hasLapsed(attempt)) return giveUp(attempt, 'lapsed')
    const { method, orderId, orderNumber, eachNum, payBtnEventId } = attempt
    if (payBtnEventId) trackEvent(payBtnEventId)
    attempt.state = 'atHost'
    // The answer outlasts the page: the next one may show the same order.
    installAnswer('payCallback', answer => takeAnswer(attempt, answer))
    AppCall.pay({ method, orderId: orderId || '', hbNum: eachNum || '', orderNumber })
  }

  function show(attempt: Attempt) {
    const { orderNumber, cents, coins, method, endTime } = attempt
    const isPast = hasLapsed(attempt)
    shown.value = attempt
    // A sheet whose deadline is already past closes at its first step.
    countdown.start(isPast ? 1 : (endTime - Date.now()) / 1000)
    removeSheet = openLayer(() =>
      h(COrderPayment, {
        orderNumber,
        cents,
        coins,
        method,
        secondsLeft: isPast ? 0 : countdown.seconds.value,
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
