import { ref, shallowRef } from 'vue'
import { withQuery } from '@/frame/address'
import { goTo, optional, useScrollLock, useSubmit } from '@/frame/page'
import { failureText, isUnanswered, type CallFailure } from '@/frame/server'
import { ownSession } from '@/frame/session'
import { trackEvent } from '@/frame/tracking'
import { messageBox } from '@/frame/ui/message-box'
import type { EnergyGoods } from '../goods/api'
import { alreadyToppedUp, createMallOrder, getMallOrderDetail, type Purchase } from '../mall/api'
import { billOf } from '../mall/states'
import { payDeadline } from '../payment/methods'
import { usePayment, type Bill } from '../payment/payment'
import { unitCentsOf, type OrderKind } from './order-kind'

type Choices = Pick<Purchase, 'addressId' | 'quantity' | 'mobile' | 'code'>

function tellFailure(failure: CallFailure, { isEnergy, isPhone }: OrderKind) {
  // An exchange, or a top-up from the wallet, is paid for as it is placed.
  const mayBePaid = (isEnergy || isPhone) && isUnanswered(failure)
  if (!mayBePaid && failure.code !== alreadyToppedUp) return failureText(failure)
  const message = mayBePaid ? '网络连接失败，请先到“我的订单”核实，不要重复提交' : '该手机号当月已充值，下个月再来哦'
  messageBox({ message, confirmButtonText: '我知道了' })
  return ''
}

/** Creates the order, once, and goes on to its payment or to the result layer. */
export function useOrderPlacing(kind: OrderKind) {
  const placed = shallowRef<{ key: string; isTopUp: boolean }>()
  const showsResult = ref(false)

  function openOrder(type?: string) {
    const key = placed.value?.key
    const order = key && withQuery(`/order-detail/${encodeURIComponent(key)}`, { type })
    goTo(order || '/my-order-list?type=normal', { replace: true })
  }
  const payment = usePayment(() => openOrder())

  async function create(goods: EnergyGoods, choices: Choices) {
    const { activityGoodsId, goodsId, goodsType, freightCents } = goods
    const { orderId, orderCode } = await createMallOrder({
      ...choices,
      activityGoodsId,
      goodsId,
      goodsType,
      groupId: kind.joinedGroup,
      customerRemark: ownSession.getItem('myRemarks') ?? '',
    })
    const endTime = payDeadline('mall', orderCode, Date.now())
    const key = String(orderCode || orderId || '')
    const cents = unitCentsOf(goods, kind) * choices.quantity + freightCents
    const coins = goods.coins * choices.quantity
    const asShown: Bill = { orderId, orderNumber: orderCode, cents, coins, method: 'WXPay' }
    // The price may have changed since the goods were loaded.
    const order = key ? await optional(getMallOrderDetail(key)) : undefined
    return { key, bill: { ...(order?.hasPrice ? billOf(order) : asShown), endTime } }
  }

  const place = useSubmit(create, {
    failure: failure => tellFailure(failure, kind),
    done({ key, bill }, { isTopUp }) {
      placed.value = { key, isTopUp }
      // A phone top-up is paid from the wallet.
      showsResult.value = kind.isPhone || !bill.cents
      if (showsResult.value) return
      // The host can't pay an order that the answer doesn't name.
      if (!key) return openOrder()
      payment.open({ ...bill, payBtnEventId: 'A_YYHD0271002771' })
    },
    once: true,
  })
  const stage = () => (placed.value ? 'exists' : place.busy ? 'creating' : 'choosing')
  useScrollLock(() => stage() === 'creating')

  function goNext() {
    trackEvent('A_YYHD0272001471')
    openOrder(kind.isEnergy && !placed.value?.isTopUp ? 'energy' : undefined)
  }

  return { place, stage, showsResult, openOrder, goNext }
}
