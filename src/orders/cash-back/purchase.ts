import { withQuery } from '@/frame/address'
import { goTo, optional } from '@/frame/page'
import { CallFailure } from '@/frame/server'
import { payWindows, type PayMethod } from '../payment/methods'
import { usePayment } from '../payment/payment'
import { detailPathOf, yuan } from '../vehicle/actions'
import { createCouponOrder, fetchCouponOrderDetail, type CouponPurchase, type VehicleOrder } from '../vehicle/api'

type Details = Omit<CouponPurchase, 'goodsId' | 'goodsName' | 'totalPrice'>

/** Creates a coupon's order and pays it. The end of the payment replaces the page. */
export function useCouponPurchase() {
  let created: { orderNumber: string; endTime: number; goods: VehicleOrder; isAsOffered: boolean } | undefined

  const payment = usePayment(outcome => {
    if (!created) return
    const { orderNumber, goods } = created
    const query = { type: 2, orderNumber, orderPrice: yuan(goods.cents), subsidy: yuan(goods.cashBackCents) }
    const next = outcome === 'paid' ? withQuery('/pay-success', query) : detailPathOf({ orderNumber, kind: 'coupon' })
    goTo(next, { replace: true })
  })

  /** A host need not answer a cancelled payment. The next tap then pays the same order, and creates no second one. */
  async function create(goods: VehicleOrder, details: Details) {
    if (created) return
    const { goodsId, name, cents } = goods
    const orderNumber = await createCouponOrder({ ...details, goodsId, goodsName: name, totalPrice: yuan(cents) })
    if (!orderNumber) throw new CallFailure({ code: 0 }, 'common')
    const endTime = Date.now() + payWindows.vehicle
    const order = await optional(fetchCouponOrderDetail(orderNumber))
    created = { orderNumber, endTime, goods, isAsOffered: order?.cents === cents }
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
