/*
 * Gives the buyer or seller of an escrow order the actions for it. `agree` and `receive` end in
 * `advance`, which writes the new status to the list's record only after the server has accepted
 * the change, so the card follows without a reload. Receipt takes two steps: `confirmReceipt`
 * loads the question into `receiptAlert`, then `receive` sends the confirmation. Payment runs
 * through the host and is checked against the buyer's order list.
 */
import { ref, shallowRef } from 'vue'
import { AppCall } from '@/frame/host'
import { trackFailedPayment, useHostPayment } from '@/frame/host-payment'
import { requireApp, useHostAnswer, usePageTimers, useSubmit } from '@/frame/page'
import { failureText, isRefusal, type CallFailure, type read } from '@/frame/server'
import { trackEvent } from '@/frame/tracking'
import { toast } from '@/frame/ui/toast'
import {
  agreeUsedCarSale,
  confirmUsedCarReceived,
  getUsedCarOrderAlert,
  listUsedCarBuyerOrders,
  noPayeeCode,
  type ReceiptAlert,
  type UsedCarOrder,
} from './api'
import { stateOf, UsedCarOrderStatus, type Side } from './order-states'

const sides = {
  buyer: { other: 'seller', detailEvent: 'A_ERSC0372002127', messageEvent: 'A_ERSC0372002128' },
  seller: { other: 'buyer', detailEvent: 'A_ERSC0372002122', messageEvent: 'A_ERSC0372002123' },
} as const

export const isNewApp = () => AppCall.isAppVersionGreatThan('1.0.0')

function requireNewApp() {
  if (!isNewApp()) toast('请升级到最新版')
  return isNewApp()
}

/** The order whose receipt was asked about last. The question doesn't name it, so there must be only one. */
let newestReceipt: read.Id = ''

/** What one side can do with an order. A change of state is written to `order()`, which is the list's own record. */
export function useOrderActions(order: () => UsedCarOrder, side: Side) {
  // These are read once, so one call of `useOrderActions` must stay with one order. The status and
  // payment codes are read through `order()` when needed.
  const { orderNum, [sides[side].other]: otherParty } = order()
  const expectAnswer = useHostAnswer()
  const payAtHost = useHostPayment()
  const { after } = usePageTimers()
  const receiptAlert = shallowRef<ReceiptAlert>()
  const lacksPayee = ref(false)

  // Some states have no text, such as `appealed`; the event then carries an empty status.
  const track = (event: string) => trackEvent(event, { id: orderNum, status: stateOf(order().status).text ?? '' })
  const isSupported = () => !order().needsNewApp || requireNewApp()

  function openDetail() {
    if (!requireApp()) return
    if (!isSupported()) return
    // The handler is set before the host is called, so that its answer finds it in place.
    expectAnswer('navigateRelease', ({ code, type }) => code === '0' && type === 'used_car_order' && location.reload())
    track(sides[side].detailEvent)
    AppCall.navigate({ type: 'used_car_order', id: orderNum })
  }

  function message() {
    if (!requireNewApp()) return
    track(sides[side].messageEvent)
    AppCall.goPersonalLetter(otherParty)
  }

  /** An order that waits for its payment is among the newest. */
  async function isReceived() {
    // Only the first page is searched, so an order further down counts as not received. A
    // cancelled one at -4 doesn't pass the comparison either.
    const { rows } = await listUsedCarBuyerOrders(1)
    return rows.some(row => row.orderNum === orderNum && row.status > UsedCarOrderStatus.unpaid)
  }

  const pay = () =>
    payAtHost({
      slot: 'payNewCallback',
      orderNumber: orderNum,
      start() {
        trackEvent('A_ERSC0372002124', { id: orderNum })
        const { channelCode, wayCode } = order()
        AppCall.payNew({ orderNumber: orderNum, channelCode, wayCode })
      },
      confirm: isReceived,
      trustsHost: true,
      track: (_, answer) => trackFailedPayment(answer),
      onAnswer(isPaid) {
        toast(isPaid ? '支付成功' : '支付失败')
        // The detail opens after a failed payment as well.
        openDetail()
      },
    })

  /** Without an answer the receipt's dialog stays open for another try. */
  function failure(error: CallFailure) {
    if (isRefusal(error)) receiptAlert.value = undefined
    // Set anew on each failure, so an earlier missing account can't hide the text of a later
    // error. The text is empty for `noPayeeCode` because `lacksPayee` tells of that case.
    lacksPayee.value = error.code === noPayeeCode
    return lacksPayee.value ? '' : failureText(error)
  }

  async function advance(event: string, request: typeof agreeUsedCarSale, status: number) {
    track(event)
    // A refused or failed request throws here, which leaves the status and the open dialog
    // untouched by the lines below.
    await request(orderNum)
    order().status = status
    receiptAlert.value = undefined
  }

  const sell = useSubmit(() => advance('A_ERSC0372002125', agreeUsedCarSale, UsedCarOrderStatus.agreed), {
    confirm: { message: '买方确认收到车后，钱款将打到您的绑定账户' },
    mask: true,
    success: '已同意出售',
    failure,
  })

  function agree() {
    if (!isSupported()) return
    // Without the new app the binding step is skipped and the sale goes straight to its
    // confirmation.
    if (!isNewApp()) return sell()
    // The host first has the seller bind an identity and a bank card.
    expectAnswer('messageRelease', ({ type }) => type && sell())
    AppCall.navigateByEnergy({ type: 'bind_rp_and_card' })
  }

  function askForReceipt() {
    newestReceipt = orderNum
    return getUsedCarOrderAlert(orderNum)
  }

  const confirmReceipt = useSubmit(askForReceipt, {
    may: isSupported,
    mask: true,
    // If order 7 is asked about and then order 8, a late answer for 7 finds 8 in `newestReceipt`
    // and is dropped.
    done: alert => newestReceipt === orderNum && (receiptAlert.value = alert),
  })

  const receive = useSubmit(() => advance('A_ERSC0372002126', confirmUsedCarReceived, UsedCarOrderStatus.done), {
    mask: true,
    success: '已确认收车',
    failure,
    once: true,
  })

  function urgePayout() {
    trackEvent('A_XCG0578004420', { order_num: orderNum })
    after(100, () => toast('操作成功，已加急处理'))
  }

  // The keys are the names in `StateAction`, so the action that `stateOf` gives for a side can be
  // looked up here.
  const stateActions = { pay, agree, confirmReceipt }
  return { otherParty, receiptAlert, lacksPayee, stateActions, openDetail, message, receive, urgePayout }
}
