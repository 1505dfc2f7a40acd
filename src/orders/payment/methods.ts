import type { PayMethod } from '@/frame/host/operations/commerce'

export type { PayMethod }

/** The `payType` of order records and requests. */
export const payTypes = { WXPay: 1, AliPay: 2, ShouQianBa: 6 } as const

const methods: Record<number, PayMethod> = { [payTypes.WXPay]: 'WXPay', [payTypes.ShouQianBa]: 'ShouQianBa' }

export const payMethodOf = (payType: number) => methods[payType] ?? 'AliPay'

/** Milliseconds after its creation in which an order can be paid. */
export const payWindows = { mall: 15 * 60_000, vehicle: 30 * 60_000, drivingTest: 30 * 60_000 }

export const payMethodName = (method: PayMethod, short = false) =>
  (method === 'AliPay' ? '支付宝' : '微信') + (short ? '' : '支付')
