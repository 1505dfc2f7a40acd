import type { PayMethod } from '@/frame/host/operations/commerce'
import { placedOrders } from '@/frame/paid-orders'
import type { read } from '@/frame/server'

export type { PayMethod }

/** The `payType` of order records and requests. */
export const payTypes = { WXPay: 1, AliPay: 2, ShouQianBa: 6 } as const

const methods: Record<number, PayMethod> = { [payTypes.WXPay]: 'WXPay', [payTypes.ShouQianBa]: 'ShouQianBa' }

export const payMethodOf = (payType: number) => methods[payType] ?? 'AliPay'

/** Milliseconds after its creation in which an order can be paid. */
export const payWindows = { mall: 15 * 60_000, vehicle: 30 * 60_000, drivingTest: 30 * 60_000 }

/** When an order's time to pay ends, where that is known. */
export function payDeadline(kind: keyof typeof payWindows, orderNumber: read.Id, createdAt: number) {
  // To a slow clock a new order is one of the future.
  const since = placedOrders.timeOf(orderNumber) || Math.min(createdAt, Date.now())
  return since ? since + payWindows[kind] : undefined
}

export const payMethodName = (method: PayMethod, short = false) =>
  (method === 'AliPay' ? '支付宝' : '微信') + (short ? '' : '支付')
