import { ref, type Ref } from 'vue'
import { withQuery } from '@/frame/address'
import { optional, useScrollLock, useSubmit } from '@/frame/page'
import { CallFailure, failureText, isUnanswered } from '@/frame/server'
import { ownSession } from '@/frame/session'
import { trackEvent } from '@/frame/tracking'
import { messageBox } from '@/frame/ui/message-box'
import type { EnergyGoods } from '../goods/api'
import { useMadeOrder } from '../made-order'
import { alreadyToppedUp, createMallOrder, getMallOrderDetail, type Purchase } from '../mall/api'
import { billOf } from '../mall/states'
import { payDeadline } from '../payment/methods'
import { usePayment, type Bill } from '../payment/payment'
import { costOf, goodsToOrder, isSettledAtOnce, unitCentsOf, type OrderKind } from './order-kind'

type Choices = Pick<Purchase, 'addressId' | 'quantity' | 'mobile' | 'code'>

const priceHasChanged = new CallFailure({ msg: '价格有变动，请核对后再确认' }, 'common')

/** What the rider must have read before the next tap. */
function warningAbout(failure: CallFailure, goods: EnergyGoods, kind: OrderKind) {
  if ((kind.isEnergy || isSettledAtOnce(goods, kind)) && isUnanswered(failure))
    return `${failure.message || '网络连接失败'}\n请先到“我的订单”核实，不要重复提交`
  if (failure.code === alreadyToppedUp) return '该手机号当月已充值，下个月再来哦'
  return failure === priceHasChanged ? failure.message : ''
}

/** An exchange that is settled at once has a look of its own. An order that its answer doesn't name is in the list. */
function pageOf(key: string, goods: EnergyGoods, kind: OrderKind) {
  const isExchange = kind.isEnergy && !goods.isTopUp && isSettledAtOnce(goods, kind)
  const page = `/order-detail/${encodeURIComponent(key)}`
  return key ? withQuery(page, { type: isExchange ? 'energy' : undefined }) : '/my-order-list?type=normal'
}

/**
 * Creates the order, once, and goes on to its payment or to the result layer. Goods whose price has changed meanwhile
 * become the `shown` ones.
 */
export function useOrderPlacing(kind: OrderKind, shown: Ref<EnergyGoods | undefined>) {
  const { made, wasMade, openOrder, unlessMade } = useMadeOrder()
  const isPlaced = ref(wasMade)
  const showsResult = ref(false)
  const payment = usePayment(openOrder)

  /**
   * Shows a price that has changed, as no payment sheet will, and leaves it to the next tap. If the question is lost, the
   * order is placed at the price on the page.
   */
  async function checkPrice(goods: EnergyGoods) {
    const newest = await optional(goodsToOrder(kind, goods))
    if (!newest || costOf(newest, kind) === costOf(goods, kind)) return
    shown.value = newest
    throw priceHasChanged
  }

  async function create(goods: EnergyGoods, choices: Choices) {
    if (isSettledAtOnce(goods, kind)) await checkPrice(goods)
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
    made.page = pageOf(key, goods, kind)
    const cents = unitCentsOf(goods, kind) * choices.quantity + freightCents
    const coins = goods.coins * choices.quantity
    const asShown: Bill = { orderId, orderNumber: orderCode, cents, coins, method: 'WXPay' }
    // The price may have changed since the goods were loaded.
    const order = key ? await optional(getMallOrderDetail(key)) : undefined
    return { key, bill: { ...(order?.hasPrice ? billOf(order) : asShown), endTime } }
  }

  const place = useSubmit(create, {
    failure(failure, goods) {
      const message = warningAbout(failure, goods, kind)
      if (!message) return failureText(failure)
      messageBox({ message, confirmButtonText: '我知道了' })
      return ''
    },
    done({ key, bill }) {
      isPlaced.value = true
      // A phone top-up is paid from the wallet.
      showsResult.value = kind.isPhone || !bill.cents
      if (showsResult.value) return
      // The host can't pay an order that the answer doesn't name.
      if (!key) return openOrder()
      payment.open({ ...bill, payBtnEventId: 'A_YYHD0271002771' })
    },
    once: true,
  })
  const stage = () => (isPlaced.value ? 'exists' : place.busy ? 'creating' : 'choosing')
  useScrollLock(() => stage() === 'creating')

  function goNext() {
    trackEvent('A_YYHD0272001471')
    openOrder()
  }

  return { place, stage, showsResult, openOrder, goNext, unlessMade }
}
