/*
 * Turns the status code of a mall order into what pages show and offer. `states` is the central
 * table: `mallStateOf` looks a code up, `headOf` puts the wallet top-up's words before it, and
 * `actionsOf` adds the buttons that don't depend on the code alone. `isPaid` and `billOf` work on
 * the order itself, the latter adding the freight to the price. The functions only read the order
 * they are given.
 */
import type { IconName } from '@/frame/ui/icons'
import type { StateTone } from '@/frame/ui/StateHeader.vue'
import { isWalletTopUp } from '../goods/kinds'
import type { Bill } from '../payment/payment'
import { MallOrderStatus, type MallOrder } from './api'

export interface StateLook {
  text: string
  tone: StateTone
  icon?: IconName
  note?: string
}

export type MallAction = 'service' | 'group' | 'cancel' | 'pay' | 'receive'

interface MallState extends StateLook {
  /** What the rider can do beside asking customer service. */
  actions?: MallAction[]
}

/**
 * Negative codes are quoted because an object literal takes no bare negative key. The lookup turns
 * the number into a string, so `states[-5]` finds '-5'.
 */
const states: Record<string, MallState> = {
  '-5': { text: '未成团', tone: 'quiet', actions: ['group'] },
  '-4': { text: '订单取消', tone: 'quiet', icon: 'trash' },
  '-3': { text: '收货失败', tone: 'quiet' },
  '-2': { text: '系统删除', tone: 'quiet' },
  '-1': { text: '个人删除', tone: 'quiet', icon: 'trash' },
  0: { text: '待支付', tone: 'brand', icon: 'wallet', actions: ['cancel', 'pay'] },
  1: { text: '待发货', tone: 'brand', icon: 'gift' },
  2: { text: '已发货', tone: 'brand', icon: 'route', actions: ['receive'] },
  3: { text: '确认收货', tone: 'success', icon: 'check' },
  4: { text: '订单完成', tone: 'success', icon: 'check' },
  5: { text: '申请退货', tone: 'brand' },
  6: { text: '同意退货', tone: 'brand' },
  7: { text: '拒绝退货', tone: 'brand' },
  8: { text: '同意退款', tone: 'brand' },
  9: { text: '拒绝退款', tone: 'brand' },
  10: { text: '退款成功', tone: 'success' },
  11: { text: '退款失败', tone: 'brand' },
  12: { text: '待退款', tone: 'brand' },
}

/**
 * A code outside the table, or the NaN of an order without a status, gets an empty text and no
 * actions instead of an error.
 */
export const mallStateOf = (status: number): MallState => states[status] ?? { text: '', tone: 'quiet' }

/** Top-up goods know only two states. */
export const topUpStateOf = (status: number): StateLook =>
  status === MallOrderStatus.finished
    ? { text: '已充值', tone: 'brand', icon: 'check' }
    : { text: '待充值', tone: 'brand', icon: 'clock' }

/**
 * Only these three codes have top-up words. For any other one, such as 0, the lookup in `headOf`
 * yields undefined and the general state is used.
 */
const phoneOrderStatusList: Record<number, StateLook> = {
  [MallOrderStatus.paid]: { text: '支付成功，待充值', tone: 'accent', icon: 'clock' },
  [MallOrderStatus.finished]: { text: '充值成功', tone: 'success', icon: 'check' },
  [MallOrderStatus.cancelled]: { text: '充值失败', tone: 'quiet', icon: 'close', note: '资金/能量已原路退回' },
}

/** The head of the detail page, where a top-up from the wallet has words of its own. */
export const headOf = ({ status, orderType }: MallOrder) =>
  (isWalletTopUp(orderType) && phoneOrderStatusList[status]) || mallStateOf(status)

/** A group buy also shows its group while it is under way. */
export function actionsOf({ status, isGroupBuy }: MallOrder): MallAction[] {
  // Runs from 1 to 4. The return and refund codes from 5 up lie outside, and a failed group (-5)
  // already has its 'group' action in the table, so it can't appear twice.
  const isUnderWay = status >= MallOrderStatus.paid && status <= MallOrderStatus.finished
  const group: MallAction[] = isGroupBuy && isUnderWay ? ['group'] : []
  // The order here is the order of the result: a shipped group buy (2) gives service, group,
  // receive; an unpaid one (0) gives service, cancel, pay.
  return ['service', ...group, ...(mallStateOf(status).actions ?? [])]
}

/**
 * States at or below 0 in which even a payment time doesn't count as paid. For the others, -3 to
 * -1, `isPaid` goes by `paidAt`: -1 with a time is paid, -1 without one isn't. Typed as plain
 * numbers, since `includes` on the literal types would refuse a `number`.
 */
const withoutPayment: number[] = [MallOrderStatus.unpaid, MallOrderStatus.cancelled, MallOrderStatus.groupFailed]

/** A deleted order may have lapsed unpaid. */
export const isPaid = ({ status, paidAt }: MallOrder) =>
  status > MallOrderStatus.unpaid || (paidAt > 0 && !withoutPayment.includes(status))

/** What `usePayment` needs to pay the order. */
export const billOf = (order: MallOrder): Bill => ({
  orderId: order.orderId,
  orderNumber: order.orderCode,
  cents: order.cents + order.freightCents,
  coins: order.coins,
  endTime: order.payableUntil,
  method: 'WXPay',
})
