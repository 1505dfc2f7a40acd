/*
 * Reads a coupon activity with its coupons and claims single coupons from it. Amounts and
 * conditions become display texts here, while the untouched record stays beside them.
 */
import { answerOf, callByName, read } from '@/frame/server'

/**
 * The answer's payload is dropped, so a caller learns only whether the claim went through.
 */
export const claimCoupon = (couponId: read.Id, activityId: string) =>
  answerOf(callByName('claimCoupon', { couponId, activityId }), () => {})

/** The decimals stay as they were written; without any they are "00". */
export function couponAmount(couponPrice: unknown) {
  // The number only tells whether there is a price; the digits come from the text. 20 has no
  // decimals and gives "20.00", "20.50" keeps its zero, and 0 or a missing price gives "00.00".
  const [whole, decimals = '00'] = read.number(couponPrice) ? read.text(couponPrice).split('.') : ['00']
  return `${whole}.${decimals}`
}

/**
 * A couponUseType of 2 puts "每" before the threshold, for a coupon that applies each time the
 * amount is reached.
 */
function readCoupon(raw: unknown) {
  const coupon = read.record(raw)
  return {
    /** The whole record as the server sent it, for the host. */
    record: coupon,
    couponId: read.asSent(coupon.couponId),
    amount: couponAmount(coupon.couponPrice),
    threshold: `${read.number(coupon.couponUseType) === 2 ? '每' : ''}满${read.text(coupon.fullPrice)}元可用`,
    kind: read.text(coupon.couponTypeMsg),
    name: read.text(coupon.couponName),
    validity: `${read.text(coupon.beginTimeStr)}至${read.text(coupon.endTimeStr)}`,
    explanation: read.text(coupon.couponDesc),
    isReceived: Boolean(coupon.isUse) && coupon.isUse !== '0',
  }
}

export type ActivityCoupon = ReturnType<typeof readCoupon>

export const CouponActivityStatus = { missing: -1, running: 1, coming: 2 }

export function readCouponActivity(payload: unknown) {
  const activity = read.record(payload)
  return {
    status: read.number(activity.activityStatus),
    coupons: read.list(activity.couponList, readCoupon),
    title: read.text(activity.title) || '优惠券',
    backgroundPicture: read.text(activity.backgroundPicture),
    sharePicture: read.text(activity.sharePicture),
    shareDesc: read.text(activity.shareDesc) || '领券购物更划算',
  }
}

export const fetchCouponActivity = (activityId: string) =>
  answerOf(callByName('fetchCouponActivity', { activityId }), readCouponActivity)
