import { withQuery } from '@/frame/address'
import { goTo, handOver, optional } from '@/frame/page'
import { doubtfulOrders, isInDoubt } from '@/frame/paid-orders'
import { CallFailure, read } from '@/frame/server'
import { ifDenied, ownLocal } from '@/frame/session'
import { useMadeOrder } from '../made-order'
import { payDeadline, type PayMethod } from '../payment/methods'
import { usePayment } from '../payment/payment'
import { detailPathOf, yuan } from '../vehicle/actions'
import {
  createCouponOrder,
  fetchCouponOrderDetail,
  VehicleOrderStatus,
  type CouponPurchase,
  type VehicleOrder,
} from '../vehicle/api'

type Details = Pick<CouponPurchase, 'payType' | 'telephone' | 'contactPerson'>

const { unpaid, cancelled } = VehicleOrderStatus

/** Creates a coupon's order at a shop and pays it. The end of the payment replaces the page. */
export function useCouponPurchase(couponId: string, shopId: string) {
  const { made, openOrder, unlessMade } = useMadeOrder()
  let created: { orderNumber: string; endTime?: number; goods: VehicleOrder; isAsOffered: boolean } | undefined
  /** The coupon's newest order here: the app may open the page again, in a new view, before it has answered a payment. */
  const newestOrder = handOver(`couponOrder ${couponId} ${shopId}`, read.text, ownLocal)

  const payment = usePayment(outcome => {
    if (!created) return
    const { orderNumber, goods } = created
    if (outcome !== 'paid') return openOrder()
    newestOrder.drop()
    const query = { type: 2, orderNumber, orderPrice: yuan(goods.cents), subsidy: yuan(goods.cashBackCents) }
    goTo(withQuery('/pay-success', query), { replace: true })
  })

  /**
   * The number of an order that a new one would repeat. One that can't be loaded keeps the rider from buying only as long
   * as it can be paid, or its payment may be in doubt.
   */
  async function findEarlier() {
    const orderNumber = newestOrder.peek() ?? ''
    doubtfulOrders.removeOld(orderNumber)
    const isPayable = Date.now() < (payDeadline('vehicle', orderNumber, 0) ?? 0)
    if (!isPayable && !isInDoubt(orderNumber)) return ''
    const order = await fetchCouponOrderDetail(orderNumber).catch(ifDenied(() => undefined))
    if (!order || order.status === cancelled) return ''
    if (order.status === unpaid) return orderNumber
    // One that has just been paid leads to its page once, as the rider may not know of that.
    newestOrder.drop()
    return isInDoubt(orderNumber) ? orderNumber : ''
  }

  async function placeOrder({ goodsId, name, cents }: VehicleOrder, details: Details) {
    const offer = { couponId, shopId, goodsId, goodsName: name, totalPrice: yuan(cents) }
    const orderNumber = await createCouponOrder({ ...details, ...offer })
    if (!orderNumber) throw new CallFailure({ code: 0 }, 'common')
    newestOrder.give(orderNumber)
    return orderNumber
  }

  /** A host need not answer a cancelled payment. The next tap then pays the same order, and creates no second one. */
  async function create(goods: VehicleOrder, details: Details) {
    if (created) return
    const earlier = await findEarlier()
    const orderNumber = earlier || (await placeOrder(goods, details))
    made.page = detailPathOf({ orderNumber, kind: 'coupon' })
    const endTime = payDeadline('vehicle', orderNumber, Date.now())
    const order = earlier ? undefined : await optional(fetchCouponOrderDetail(orderNumber))
    const isAsOffered = !earlier && (order?.cents || goods.cents) === goods.cents
    created = { orderNumber, endTime, goods, isAsOffered }
  }

  function pay(method: PayMethod) {
    if (!created) return
    const { orderNumber, endTime, goods, isAsOffered } = created
    // The rider hasn't seen what the order costs: its own page shows that, and pays it.
    if (!isAsOffered) return openOrder()
    payment.open({ orderNumber, endTime, cents: goods.cents, method, showPayDialog: false })
  }

  return { create, pay, isCreated: () => created !== undefined, unlessMade }
}
