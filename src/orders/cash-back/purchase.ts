import { withQuery } from '@/frame/address'
import { goTo, optional } from '@/frame/page'
import { CallFailure, ifRefused } from '@/frame/server'
import { payWindows, type PayMethod } from '../payment/methods'
import { usePayment } from '../payment/payment'
import { detailPathOf, yuan } from '../vehicle/actions'
import {
  createCouponOrder,
  fetchCouponOrderDetail,
  VehicleOrderStatus,
  type CouponPurchase,
  type VehicleOrder,
} from '../vehicle/api'

type Details = Omit<CouponPurchase, 'goodsId' | 'goodsName' | 'totalPrice'>

interface Created {
  /** The coupon and the shop */
  key: string
  orderNumber: string
  endTime: number
  goods: VehicleOrder
  /** Whether the order is known to cost what the page shows. */
  isAsOffered: boolean
}

/** By coupon and shop, until they are paid. The rider may leave the page and come back to it without the host's answer. */
const lastOrders = new Map<string, Created>()

/** The order that a new one would repeat. One that turns out to be paid counts once, so that the rider learns of it. */
async function findEarlier(key: string) {
  const earlier = lastOrders.get(key)
  if (!earlier) return undefined
  const order = await fetchCouponOrderDetail(earlier.orderNumber).catch(ifRefused(() => undefined))
  if (order?.status !== VehicleOrderStatus.unpaid) lastOrders.delete(key)
  return order && order.status !== VehicleOrderStatus.cancelled ? earlier : undefined
}

/** Creates a coupon's order and pays it. The end of the payment replaces the page. */
export function useCouponPurchase() {
  let created: Created | undefined

  const payment = usePayment(outcome => {
    if (!created) return
    const { key, orderNumber, goods } = created
    if (outcome === 'paid') lastOrders.delete(key)
    const query = { type: 2, orderNumber, orderPrice: yuan(goods.cents), subsidy: yuan(goods.cashBackCents) }
    const next = outcome === 'paid' ? withQuery('/pay-success', query) : detailPathOf({ orderNumber, kind: 'coupon' })
    goTo(next, { replace: true })
  })

  /** A host need not answer a cancelled payment. The next tap then pays the same order, and creates no second one. */
  async function create(goods: VehicleOrder, details: Details) {
    if (created) return
    const key = `${details.couponId} ${details.shopId}`
    const earlier = await findEarlier(key)
    if (earlier) return void (created = { ...earlier, isAsOffered: false })
    const { goodsId, name, cents } = goods
    const orderNumber = await createCouponOrder({ ...details, goodsId, goodsName: name, totalPrice: yuan(cents) })
    if (!orderNumber) throw new CallFailure({ code: 0 }, 'common')
    const endTime = Date.now() + payWindows.vehicle
    const order = await optional(fetchCouponOrderDetail(orderNumber))
    created = { key, orderNumber, endTime, goods, isAsOffered: order?.cents === cents }
    lastOrders.set(key, created)
  }

  function pay(method: PayMethod) {
    if (!created) return
    const { orderNumber, endTime, goods, isAsOffered } = created
    // The rider hasn't seen what the order costs: its own page shows that, and pays it.
    if (!isAsOffered) return goTo(detailPathOf({ orderNumber, kind: 'coupon' }), { replace: true })
    payment.open({ orderNumber, endTime, cents: goods.cents, method, showPayDialog: false })
  }

  return { create, pay, isCreated: () => created !== undefined }
}
