import { computed, ref } from 'vue'
import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'
import { useDeadline, usePageTimers, useQueryChange } from '@/frame/page'
import type { read } from '@/frame/server'
import { trackEvent } from '@/frame/tracking'
import { payTypes, payWindows, type PayMethod } from '../payment/methods'
import { usePayment } from '../payment/payment'
import { tagsOf } from './actions'
import { VehicleOrderStatus, type VehicleOrder } from './api'
import { stateOf } from './states'

const { unpaid, cancelled } = VehicleOrderStatus

interface Options {
  reload: () => unknown
  /** The number of instalments, which are paid through Alipay. */
  eachNum?: read.Id
  /** Ignores `payBox` in the address. */
  waitsForTap?: boolean
  onPaid?: (secondsSpent: number) => void
}

/** The state of a loaded deposit or coupon order as its page shows it, with its pay window and its payment. */
export function useOrderPayment(order: () => VehicleOrder, { reload, eachNum, waitsForTap, onPaid }: Options) {
  const endTime = () => order().createdAt + payWindows.vehicle
  const timeLeft = useDeadline(() => (order().status === unpaid ? endTime() : undefined))

  const state = computed(() => {
    if (order().status !== unpaid) return stateOf(order())
    return timeLeft.value.total ? unpaid : cancelled
  })

  const method = ref<PayMethod>(order().payType === payTypes.WXPay ? 'WXPay' : 'AliPay')

  const payment = usePayment(outcome => {
    if (outcome === 'paid') onPaid?.(payWindows.vehicle / 1000 - timeLeft.value.total)
    reload()
  })

  let hasBegun = false
  function pay() {
    hasBegun = true
    if (state.value !== unpaid) return
    const { orderNumber, cents } = order()
    const tags = tagsOf(order())
    trackEvent('A_XCG0324001784', { ...tags, ifcoupon: String(tags.ifcoupon), lefttime: timeLeft.value.total })
    const bill = { orderNumber, cents, eachNum, endTime: endTime() }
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
