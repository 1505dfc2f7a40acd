/*
 * Maps a vehicle order to the text, tone, icon and actions that its views show. stateOf refines
 * the raw status with one side status, and the resulting number is the key into a table of looks.
 * The list card runs both steps itself, while the detail lookups take a state that is already
 * worked out, which may differ from stateOf's, such as the cancelled that useOrderPayment gives
 * once the pay window is over. The dealer's codes are a numbering of their own with their own
 * table. A state without an entry falls back to an empty text and no actions.
 */
import type { StateLook } from '../mall/states'
import { VehicleOrderStatus, type VehicleOrder, type VehicleOrderKind } from './api'

/**
 * A rejected deposit is 302 but a rejected coupon is 202, so a state must be compared with the
 * constants of its own kind.
 */
export const CarDepositOrderStatus = { ...VehicleOrderStatus, writtenOff: 301, rejected: 302 } as const

export const CashBackOrderStatus = {
  ...VehicleOrderStatus,
  rejected: 202,
  refundDone: 203,
  refundFailed: 204,
  payoutFailed: 205,
  payingOut: 206,
} as const

/** A deposit order's codes in the dealer's view. */
export const DealerOrderStatus = { toHandOver: 1, handedOver: 2, refunded: 3 } as const

const both = VehicleOrderStatus
const deposit = CarDepositOrderStatus
const coupon = CashBackOrderStatus

type Statuses = Pick<VehicleOrder, 'kind' | 'status' | 'authStatus' | 'refundStatus' | 'remitStatus'>
/**
 * Reads as: an order with this status, whose field holds this value, is in this state.
 */
type Rule = [status: number, field: keyof Statuses, value: number, state: number]

/**
 * Each rule is bound to one raw status, so a side status has no effect at another stage: a coupon
 * at 0 with remitStatus 0 stays unpaid. No two rules of a kind can match the same order, so their
 * sequence doesn't matter.
 */
const rules: Record<VehicleOrderKind, Rule[]> = {
  deposit: [[deposit.writtenOff, 'authStatus', 2, deposit.rejected]],
  coupon: [
    [coupon.paid, 'authStatus', 2, coupon.rejected],
    [coupon.cancelled, 'refundStatus', 1, coupon.refundDone],
    [coupon.cancelled, 'refundStatus', 2, coupon.refundFailed],
    [coupon.complete, 'remitStatus', 2, coupon.payoutFailed],
    [coupon.complete, 'remitStatus', 0, coupon.payingOut],
  ],
  other: [],
}

/** The order's status, refined by the state of its invoice, refund or payout. Every view's table is keyed by this. */
export function stateOf(order: Statuses) {
  // NaN equals nothing, so a complete coupon with no remitStatus stays 4, while one with 0 becomes
  // 206. A missing status matches no rule either and comes back as NaN, which has no entry in the
  // tables.
  const rule = rules[order.kind].find(([status, field, value]) => order.status === status && order[field] === value)
  return rule ? rule[3] : order.status
}

interface View<Action> extends StateLook {
  actions: Action[]
  /** A detail page offers customer service in its header. */
  hasService?: boolean
}

/**
 * With `never` as its action type, the empty list fits the view of every kind.
 */
const unknownState: View<never> = { text: '', tone: 'quiet', actions: [] }

export type CardAction = 'rebind' | 'service' | 'delete' | 'pay' | 'callDealer'

const cancelledCard: View<CardAction> = { text: '订单已取消', tone: 'quiet', actions: ['delete'] }
const rejectedCard: View<CardAction> = { text: '审核未通过', tone: 'brand', actions: ['service'] }

/**
 * Holds no look for paid, because its meaning depends on the kind; an order of kind 'other' with
 * status 1 therefore gets the empty look. Both refund outcomes share the cancelled card, so the
 * list doesn't tell them apart.
 */
const anyCard: Record<number, View<CardAction>> = {
  [both.unpaid]: { text: '等待付款', tone: 'brand', actions: ['pay'] },
  [both.inReview]: { text: '发票审核中', tone: 'accent', actions: ['service'] },
  [both.complete]: { text: '交易成功', tone: 'success', actions: ['delete'] },
  [both.refunded]: { text: '订单已退款', tone: 'quiet', actions: ['delete'] },
  [both.cancelled]: cancelledCard,
  [coupon.rejected]: rejectedCard,
  [coupon.refundDone]: cancelledCard,
  [coupon.refundFailed]: cancelledCard,
}

/**
 * The same number can differ by kind: 1 is '等待提车' for a deposit and '已支付' for a coupon.
 */
const cards: Record<VehicleOrderKind, typeof anyCard> = {
  deposit: {
    ...anyCard,
    [deposit.paid]: { text: '等待提车', tone: 'accent', actions: ['callDealer'] },
    [deposit.writtenOff]: { text: '已核销', tone: 'accent', actions: ['service'] },
    [deposit.rejected]: rejectedCard,
  },
  coupon: {
    ...anyCard,
    [coupon.paid]: { text: '已支付', tone: 'accent', actions: ['service'] },
    [coupon.payoutFailed]: { text: '打款失败', tone: 'brand', actions: ['rebind', 'service'] },
    [coupon.payingOut]: { text: '打款中', tone: 'accent', actions: [] },
  },
  other: anyCard,
}

export const cardViewOf = (order: Statuses) => cards[order.kind][stateOf(order)] ?? unknownState

export type DepositAction = 'delete' | 'claimSubsidy' | 'cancel' | 'pay'

const depositDetails: Record<number, View<DepositAction>> = {
  [deposit.unpaid]: { text: '等待付款', tone: 'brand', icon: 'wallet', actions: ['cancel', 'pay'] },
  [deposit.paid]: { text: '等待提车', tone: 'accent', icon: 'motorcycle', hasService: true, actions: [] },
  [deposit.writtenOff]: {
    text: '已核销，等待上传购车发票',
    tone: 'accent',
    icon: 'upload',
    hasService: true,
    actions: [],
  },
  [deposit.rejected]: { text: '审核未通过', tone: 'brand', icon: 'warning', hasService: true, actions: [] },
  [deposit.inReview]: { text: '发票审核中', tone: 'accent', icon: 'clock', hasService: true, actions: [] },
  [deposit.complete]: {
    text: '交易完成',
    tone: 'success',
    icon: 'check',
    hasService: true,
    actions: ['delete', 'claimSubsidy'],
  },
  [deposit.cancelled]: { text: '订单已取消', tone: 'quiet', icon: 'close', actions: ['delete'] },
  [deposit.refunded]: { text: '订单已退款', tone: 'quiet', icon: 'wallet', actions: ['delete'] },
}

/**
 * Expects the result of stateOf. A raw 301 with authStatus 2 would show as written off instead of
 * rejected.
 */
export const depositViewOf = (state: number) => depositDetails[state] ?? unknownState

/**
 * Must not be mixed with the buyer's tables: 2 is handed over here, but has no entry there.
 */
const dealerDetails: Record<number, StateLook> = {
  [DealerOrderStatus.toHandOver]: { text: '待发货', tone: 'brand', icon: 'motorcycle' },
  [DealerOrderStatus.handedOver]: { text: '已发货', tone: 'success', icon: 'check' },
  [DealerOrderStatus.refunded]: { text: '用户已退款', tone: 'quiet', icon: 'wallet' },
}

export const dealerViewOf = (state: number) => dealerDetails[state] ?? unknownState

export type CouponAction = 'delete' | 'refund' | 'rebind' | 'cancel' | 'pay'

const cancelledCoupon: View<CouponAction> = { text: '订单已取消', tone: 'quiet', icon: 'close', actions: ['delete'] }

/**
 * The two refund outcomes keep the cancelled look and its delete action, and differ only in the
 * note.
 */
const couponDetails: Record<number, View<CouponAction>> = {
  [coupon.unpaid]: { text: '等待付款', tone: 'brand', icon: 'wallet', actions: ['cancel', 'pay'] },
  [coupon.paid]: {
    text: '已支付，等待上传购车发票',
    tone: 'accent',
    icon: 'upload',
    hasService: true,
    actions: ['refund'],
  },
  [coupon.inReview]: { text: '发票审核中', tone: 'accent', icon: 'clock', hasService: true, actions: [] },
  [coupon.rejected]: { text: '审核未通过', tone: 'brand', icon: 'warning', hasService: true, actions: ['refund'] },
  [coupon.cancelled]: cancelledCoupon,
  [coupon.refundDone]: { ...cancelledCoupon, note: '退款成功' },
  [coupon.refundFailed]: { ...cancelledCoupon, note: '退款失败' },
  [coupon.complete]: {
    text: '交易完成，补贴将发放到个人钱包，可随时提现',
    tone: 'success',
    icon: 'check',
    actions: ['delete'],
  },
  [coupon.payoutFailed]: { text: '打款失败', tone: 'brand', icon: 'warning', hasService: true, actions: ['rebind'] },
  [coupon.payingOut]: { text: '交易完成，打款中，请等待3-5个工作日', tone: 'success', icon: 'clock', actions: [] },
}

export const couponViewOf = (state: number) => couponDetails[state] ?? unknownState
