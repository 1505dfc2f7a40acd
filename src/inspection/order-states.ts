import type { IconName } from '@/frame/ui/icons'
import type { StateTone } from '@/frame/ui/StateHeader.vue'

/** The codes of `userOrderState`. From `awaitingInspection` on, an order has left the steps before payment. */
export const userOrderState = {
  awaitingFee: 11,
  awaitingPayment: 21,
  awaitingInspection: 31,
  refunding: 41,
  done: 51,
  cancelled: 52,
  refunded: 53,
}

/** The text of a button is also the `tag` of its tracking event. */
export const actionTexts = {
  urge: '一键加急',
  cancel: '取消订单',
  pay: '去支付',
  contact: '联系商家',
  withdrawRefund: '撤销退款',
  revoke: '恢复订单',
  rate: '服务评价',
  report: '查看报告',
  orderAgain: '再次下单',
  awaitFee: '费用计算中，请等待',
}

export type OrderAction = keyof typeof actionTexts
export type BarAction = Exclude<OrderAction, 'urge' | 'withdrawRefund'>

interface OrderState {
  text: string
  tone: StateTone
  icon?: IconName
  /** The buttons of a card in the list, from left to right. */
  card: OrderAction[]
  /** The buttons of the detail's bottom bar, from left to right. */
  bar: BarAction[]
}

const states: Record<number, OrderState> = {
  11: { text: '待费用计算', tone: 'brand', icon: 'clock', card: ['cancel', 'urge'], bar: ['cancel', 'awaitFee'] },
  21: { text: '待支付', tone: 'brand', icon: 'wallet', card: ['cancel', 'pay'], bar: ['cancel', 'pay'] },
  31: { text: '待验车', tone: 'success', icon: 'wrench', card: ['cancel', 'contact'], bar: ['cancel', 'contact'] },
  41: { text: '退款中', tone: 'accent', icon: 'clock', card: ['withdrawRefund', 'urge'], bar: ['revoke', 'contact'] },
  51: { text: '已完成', tone: 'brand', icon: 'check', card: ['rate', 'report'], bar: ['rate', 'report'] },
  52: { text: '已取消', tone: 'quiet', icon: 'close', card: ['orderAgain'], bar: ['orderAgain'] },
  53: { text: '已退款', tone: 'quiet', icon: 'wallet', card: [], bar: ['orderAgain'] },
}

/** An unknown code has no text. One above the known ones is a closed order, which can be ordered again. */
export const stateOf = (code: number): OrderState =>
  states[code] ?? { text: '', tone: 'quiet', card: [], bar: code > userOrderState.refunded ? ['orderAgain'] : [] }

/** The codes of `serviceWay`. */
export const atStore = 1
export const atDoor = 2

export const wayTexts: Record<number, string> = { [atStore]: '到店检测', [atDoor]: '上门检测' }
