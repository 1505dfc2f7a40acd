/*
 * Turns a loaded order into label and value rows, and builds a dealer heading that carries the
 * city in brackets only when there is one.
 */
import { formatDate } from '@/frame/format'
import type { Fact } from '@/frame/ui/FactCard.vue'
import { payTypes } from '../payment/methods'
import type { VehicleOrder } from './api'

const payTypeNames: Record<number, string> = { [payTypes.WXPay]: '微信', [payTypes.AliPay]: '支付宝' }

/** `otherPayType` names the pay method when it is neither WeChat nor Alipay. */
export const factsOf = ({ orderNumber, createdAt, payType }: VehicleOrder, otherPayType = ''): Fact[] => [
  { label: '订单编号：', value: orderNumber },
  { label: '下单时间：', value: formatDate(createdAt) },
  { label: '支付方式：', value: payTypeNames[payType] ?? otherPayType },
]

/**
 * No-break spaces keep the gap two wide, where HTML would collapse plain ones.
 */
export const dealerTitleOf = (cityName: string) => (cityName ? `提货经销商\u00a0\u00a0(${cityName})` : '提货经销商')
