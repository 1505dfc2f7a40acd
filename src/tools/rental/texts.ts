/*
 * Turns the fields of a rental order into display texts. What isn't known mostly becomes an empty
 * string, so that a caller can leave it out, and `factsOf` puts the single texts together as
 * labelled rows.
 */
import { formatDate, formatGroupedPrice, type TimeLeft } from '@/frame/format'
import type { Fact } from '@/frame/ui/FactCard.vue'
import type { RentalOrder } from '@/orders/api'
import { RentalOrderStatus } from '@/orders/rental'

/** "1小时0分钟5秒后". Leading units of 0 are left out. */
export function countdownText({ total, allHours, minutes, seconds }: TimeLeft) {
  if (!total) return ''
  // Minutes depend on the total and not on their own value, so a 0 is kept once a full minute or
  // hour has been reached.
  return `${allHours ? `${allHours}小时` : ''}${total >= 60 ? `${minutes}分钟` : ''}${seconds}秒后`
}

export const periodText = ({ beginsAt, endsAt }: RentalOrder) =>
  beginsAt ? [beginsAt, endsAt].map(time => formatDate(time, 'YYYY-MM-DD')).join(' 至 ') : ''

/** A plate's date comes as a year, a time in milliseconds or a date text. */
const yearOf = (date: string | number) =>
  typeof date === 'number' && date > 9999 ? formatDate(date, 'YYYY') : String(date).split('-')[0]

export function plateText({ plate, plateDate }: Pick<RentalOrder['vehicle'], 'plate' | 'plateDate'>) {
  // Two characters stay, and the next one to three become three asterisks whatever their number:
  // "沪A12345" gives "沪A***45", "沪A1" gives "沪A***". A shorter plate doesn't match and stays as it
  // is.
  const masked = plate.replace(/^(..).{1,3}/, '$1***')
  return [masked, plateDate && `${yearOf(plateDate)}年上牌`].filter(Boolean).join(' / ')
}

/** What stands before "折": 0.85 gives "85", 0.9 gives "9". */
export const discountDigits = (fraction: number) => String(fraction).split('.')[1] ?? ''

/** A cancelled order may have lapsed unpaid. */
export function paymentText({ status, paidAt }: Pick<RentalOrder, 'status' | 'paidAt'>) {
  // A state above unpaid counts as paid whatever `paidAt` holds; below it the payment time
  // decides.
  if (status === RentalOrderStatus.unpaid) return '需付款'
  return status > RentalOrderStatus.unpaid || paidAt ? '已付款' : ''
}

export const yuanText = (cents: number) => (cents ? formatGroupedPrice(cents / 100) : '')

const timeText = (time: number) => formatDate(time, 'YYYY-MM-DD  HH:mm:ss')

/**
 * The server's own payment text wins. Without it, a `payType` of 1 reads "微信" and any other value
 * "支付宝".
 */
export const factsOf = (order: RentalOrder): Fact[] => [
  { label: '订单编号：', value: order.orderNum },
  { label: '支付方式：', value: order.payTypeText || (order.payType === 1 ? '微信' : '支付宝') },
  { label: '创建时间：', value: timeText(order.createdAt) },
  { label: '付款时间：', value: timeText(order.paidAt) },
  { label: '退款时间：', value: timeText(order.refundedAt) },
  { label: '用车时间：', value: periodText(order) },
]
