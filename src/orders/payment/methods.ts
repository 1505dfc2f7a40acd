import type { PayMethod } from '@/frame/host/operations/commerce'

export type { PayMethod }

/** The `payType` of order records and requests. */
export const payTypes = { WXPay: 1, AliPay: 2, ShouQianBa: 6 } as const

const methods: Record<number, PayMethod> = { [payTypes.WXPay]: 'WXPay', [payTypes.ShouQianBa]: 'ShouQianBa' }

export const payMethodOf = (payType: number) => methods[payType] ?? 'AliPay'

/** Milliseconds after its creation in which an order can be paid. */
export const payWindows = { mall: 15 * 60_000, vehicle: 30 * 60_000, drivingTest: 30 * 60_000 }

/**
 * When the time to pay ends for an order that its server calls unpaid right now. Where the phone's clock says that it has
 * ended already, that clock is wrong and nobody knows: only the server cancels an order.
 */
export function payDeadline(createdAt: number, kind: keyof typeof payWindows) {
  const now = Date.now()
  const deadline = Math.min(createdAt, now) + payWindows[kind]
  return deadline > now ? deadline : undefined
}

export const payMethodName = (method: PayMethod, short = false) =>
  (method === 'AliPay' ? '支付宝' : '微信') + (short ? '' : '支付')
