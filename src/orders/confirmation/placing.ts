import { ref, shallowRef } from 'vue'
import { withQuery } from '@/frame/address'
import { goTo, useScrollLock, useSubmit } from '@/frame/page'
import { failureText, type CallFailure } from '@/frame/server'
import { ownSession } from '@/frame/session'
import { trackEvent } from '@/frame/tracking'
import { messageBox } from '@/frame/ui/message-box'
import type { EnergyGoods } from '../goods/api'
import { alreadyToppedUp, createMallOrder, type Purchase } from '../mall/api'
import { payWindows } from '../payment/methods'
import { usePayment } from '../payment/payment'
import { amountOf, type OrderKind } from './order-kind'

type Choices = Pick<Purchase, 'addressId' | 'quantity' | 'mobile' | 'code'>

function tellFailure(failure: CallFailure) {
  if (failure.code !== alreadyToppedUp) return failureText(failure)
  messageBox({ message: '该手机号当月已充值，下个月再来哦', confirmButtonText: '我知道了' })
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

  const create = ({ activityGoodsId, goodsId, goodsType }: EnergyGoods, choices: Choices) =>
    createMallOrder({
      ...choices,
      activityGoodsId,
      goodsId,
      goodsType,
      groupId: kind.joinedGroup,
      customerRemark: ownSession.getItem('myRemarks') ?? '',
    })

  const place = useSubmit(create, {
    failure: tellFailure,
    done({ orderId, orderCode }, goods, { quantity }) {
      placed.value = { key: String(orderCode || orderId || ''), isTopUp: goods.isTopUp }
      const cents = amountOf(goods, kind, quantity)
      // A phone top-up is paid from the wallet.
      showsResult.value = !cents || kind.isPhone
      if (showsResult.value) return
      // The host can't pay an order that the answer doesn't name.
      if (!placed.value.key) return openOrder()
      payment.open({
        orderId,
        orderNumber: orderCode,
        cents,
        coins: goods.coins * quantity,
        endTime: Date.now() + payWindows.mall,
        method: 'WXPay',
        payBtnEventId: 'A_YYHD0271002771',
      })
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
