import { computed, h, shallowRef } from 'vue'
import { AppCall, type HostAnswers } from '@/frame/host'
import { onPageLeft, optional, underMask, useCountdown, useHostAnswer, useVisit } from '@/frame/page'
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
  orderNumber: string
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

/** "lapsed" is unpaid with the deadline past: the server has probably closed the order. */
export type PayOutcome = 'paid' | 'unpaid' | 'lapsed'

interface Attempt extends Bill {
  state: 'offered' | 'atHost' | 'checking' | 'closed' | 'settled'
}

const unconfirmed = '支付失败，稍后进入订单管理页核实订单状态，不要重复发起支付'

const hasLapsed = ({ endTime }: Bill) => Date.now() >= endTime
const unpaidOutcomeOf = (bill: Bill): PayOutcome => (hasLapsed(bill) ? 'lapsed' : 'unpaid')

/** The host's word is enough for Alipay. A WeChat payment counts only when the server has received it. */
const isConfirmed = async ({ method, orderNumber, cents }: Bill) =>
  method === 'AliPay' || !orderNumber || optional(underMask(checkUniteOrderPay(orderNumber, cents)))

/**
 * Pays orders through the host. `open` shows the payment sheet, which closes by itself before `onEnd` is called.
 * `onEnd` never runs after the page was left. It may not run at all, as a host need not answer a cancel: don't keep a
 * button locked until then. "paid" can follow "unpaid" when the sheet was closed while the host was still paying.
 */
export function usePayment(onEnd: (outcome: PayOutcome) => unknown) {
  const expectAnswer = useHostAnswer()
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

  function giveUp(attempt: Attempt, outcome = unpaidOutcomeOf(attempt)) {
    if (attempt.state === 'closed' || attempt.state === 'settled') return
    attempt.state = 'closed'
    if (shown.value === attempt) hide()
    onEnd(outcome)
  }

  async function confirmPayment(attempt: Attempt) {
    const hasStayed = markVisit()
    attempt.state = 'checking'
    const isPaid = await isConfirmed(attempt)
    if (!isPaid && hasStayed()) await messageBox({ message: unconfirmed, confirmButtonText: '知道了' })
    if (!hasStayed()) return
    attempt.state = 'settled'
    hide()
    if (isPaid) toast('支付成功!')
    onEnd(isPaid ? 'paid' : unpaidOutcomeOf(attempt))
  }

  function takeAnswer(attempt: Attempt, { code, data, msg }: HostAnswers['payCallback']) {
    if (attempt.state === 'checking' || attempt.state === 'settled') return
    if (code === 0) return void confirmPayment(attempt)
    const report = { code, data: data && typeof data === 'object' ? JSON.stringify(data) : String(data ?? ''), msg }
    trackEvent('S_00000000000082', { apptype: '5000', ...report, url: location.href, time: '', res: '' })
    giveUp(attempt)
  }

  function goPayment(attempt: Attempt) {
    if (!window.isClient) return void toast('请到app内打开支付')
    if (attempt.state === 'checking') return
    if (hasLapsed(attempt)) return giveUp(attempt)
    const { method, orderId, orderNumber, eachNum, payBtnEventId } = attempt
    if (payBtnEventId) trackEvent(payBtnEventId)
    attempt.state = 'atHost'
    expectAnswer('payCallback', answer => takeAnswer(attempt, answer))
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
        onCancel: () => giveUp(attempt),
      }),
    )
  }

  function open(bill: Bill) {
    const isOnPage = markVisit()
    if (!isOnPage()) return
    hide()
    const method = AppCall.isAppVersionGreatThan('1.0.0') ? bill.method : 'wx'
    const attempt: Attempt = { ...bill, method, state: 'offered' }
    if (bill.showPayDialog === false) goPayment(attempt)
    else show(attempt)
  }

  return { open, isOpen: computed(() => Boolean(shown.value)) }
}
