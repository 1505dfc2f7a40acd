/**
 * Folds three server codes, for the order, its appeal and its refund, into one status and looks up
 * what that status shows. `shownStatus` picks the code, and `stateOf` turns it into texts, the
 * action open to a side and whether the order is over. A new state needs an entry in `states`, and
 * one in `appealStates` too if an appeal leads to it.
 */
export type Side = 'buyer' | 'seller'
export type StateAction = 'pay' | 'agree' | 'confirmReceipt'

/**
 * The values don't follow an order's progress: `done` is 4, below `paid` at 101. Comparing by size
 * only tells states after payment from unpaid and cancelled ones.
 */
export const UsedCarOrderStatus = {
  cancelled: -4,
  unpaid: 0,
  paid: 101,
  agreed: 102,
  appealed: 103,
  done: 4,
  // The server never sends the following: `shownStatus` derives them from a refund's appeal.
  refusedBySeller: 104,
  refusedByPlatform: 105,
  refundApplied: 106,
  refundInReview: 107,
  refunding: 108,
  refunded: 109,
}

interface OrderState extends Partial<Record<Side, StateAction>> {
  text?: string
  /** The text in a report's order chooser. */
  briefText?: string
  /** Nothing more will happen to the order. */
  isOver?: true
}

const status = UsedCarOrderStatus

const states: Record<number, OrderState | undefined> = {
  [status.cancelled]: { text: '订单取消', briefText: '订单取消', isOver: true },
  [status.unpaid]: { text: '等待买家付款', briefText: '待支付', buyer: 'pay' },
  [status.paid]: { text: '等待卖家同意', briefText: '待接单', seller: 'agree' },
  [status.agreed]: { text: '等待买家确认', briefText: '待收货', buyer: 'confirmReceipt' },
  [status.appealed]: { briefText: '申诉中' },
  [status.done]: { text: '交易成功', briefText: '交易完成', isOver: true },
  [status.refusedBySeller]: { text: '卖家拒绝退款' },
  [status.refusedByPlatform]: { text: '平台拒绝退款' },
  [status.refundApplied]: { text: '已申请退款' },
  [status.refundInReview]: { text: '平台审核中' },
  [status.refunding]: { text: '退款中' },
  [status.refunded]: { text: '退款成功', isOver: true },
}

/**
 * An unknown code, NaN included, gives an empty state without text or action.
 */
export const stateOf = (code: number): OrderState => states[code] ?? {}

/** By the server's order status, then by the status of the appeal. */
const appealStates: Record<number, Record<number, number | undefined> | undefined> = {
  [status.agreed]: { 3: status.refusedBySeller, 5: status.refusedByPlatform },
  [status.appealed]: { 1: status.refundApplied, 4: status.refundInReview },
}
const grantedAppeals = [2, 6]

export function shownStatus(orderStatus: number, appealStatus: number, refundStatus: number) {
  const isRefund = orderStatus === status.cancelled && grantedAppeals.includes(appealStatus) && refundStatus > 0
  // A cancelled order with appeal 2 becomes 108 at refund status 1 and 109 at 2; at 0 it stays -4.
  if (isRefund) return refundStatus > 1 ? status.refunded : status.refunding
  // Order 102 with appeal 3 becomes 104, while 103 with appeal 2 has no entry and stays 103.
  return appealStates[orderStatus]?.[appealStatus] ?? orderStatus
}
