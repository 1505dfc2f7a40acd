import { computed, toRef } from 'vue'
import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'
import { onUncovered, useDeadline, useKeptForm, usePageTimers, useQueryChange, type Detail } from '@/frame/page'
import { isInDoubt } from '@/frame/paid-orders'
import type { read } from '@/frame/server'
import { trackEvent } from '@/frame/tracking'
import { payTypes, payWindows, type PayMethod } from '../payment/methods'
import { usePayment } from '../payment/payment'
import { tagsOf } from './actions'
import { VehicleOrderStatus, type VehicleOrder } from './api'
import { stateOf } from './states'

const { unpaid, cancelled } = VehicleOrderStatus

interface Options {
  detail: Detail<VehicleOrder>
  /** The number of instalments, which are paid through Alipay. */
  eachNum?: read.Id
  /** Ignores `payBox` in the address. */
  waitsForTap?: boolean
  onPaid?: (secondsSpent: number) => void
}

/** The state of a loaded deposit or coupon order as its page shows it, with its pay window and its payment. */
export function useOrderPayment(order: () => VehicleOrder, { detail, eachNum, waitsForTap, onPaid }: Options) {
  const isUnpaid = () => order().status === unpaid
  const deadline = () => (isUnpaid() ? order().payableUntil : undefined)
  // The order may have been paid on another phone.
  const timeLeft = useDeadline(deadline, detail.refreshSilently)
  // The opener may know of a payment before the server does.
  onUncovered(() => isUnpaid() && detail.refreshSilently())

  const state = computed(() => {
    const isOver = deadline() !== undefined && !timeLeft.value.total
    return isOver && !isInDoubt(order().orderNumber) ? cancelled : stateOf(order())
  })

  const ordered: PayMethod = order().payType === payTypes.WXPay ? 'WXPay' : 'AliPay'
  const method = toRef(useKeptForm('payment', { method: ordered }).form, 'method')

  const payment = usePayment(outcome => {
    if (outcome === 'paid') onPaid?.(payWindows.vehicle / 1000 - timeLeft.value.total)
    detail.refresh()
  })

  let hasBegun = false
  function pay() {
    hasBegun = true
    if (state.value !== unpaid) return
    const { orderNumber, cents, payableUntil } = order()
    const tags = tagsOf(order())
    trackEvent('A_XCG0324001784', { ...tags, ifcoupon: String(tags.ifcoupon), lefttime: timeLeft.value.total })
    const bill = { orderNumber, cents, eachNum, endTime: payableUntil }
    payment.open({ ...bill, method: eachNum ? 'AliPay' : method.value, showPayDialog: false })
  }

  if (queryText(useRoute().query.payBox) && !waitsForTap) usePaymentOnArrival(() => hasBegun || pay())
  return { state, timeLeft, method, pay }
}

/** `payBox` leaves the address, so that a reload or a step back doesn't start another payment. */
function usePaymentOnArrival(pay: () => void) {
  const changeQuery = useQueryChange()
  usePageTimers().after(500, () => changeQuery({ payBox: undefined }).then(pay))
}
