import { trackEvent } from '@/frame/tracking'
import { useOrderLoad } from '../order-load'
import type { VehicleOrder } from './api'
import { stateOf } from './states'

/** Loads a deposit or coupon order. The page event follows every load, also a failed one. */
export function useOrderDetail(fetch: () => Promise<VehicleOrder | undefined>, tags: Record<string, string | number>) {
  let state: number | undefined

  return useOrderLoad(async () => {
    try {
      const order = await fetch()
      state = order && stateOf(order)
      return order
    } finally {
      trackEvent('P_XCG0324', { ...tags, order_status: state ?? '' })
    }
  })
}
