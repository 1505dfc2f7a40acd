/*
 * Checks that a status and its side statuses resolve to the expected state and list card text, one
 * order for each row.
 */
import { expect, test } from 'vitest'
import { cardViewOf, stateOf } from './states'

/**
 * These values match no rule. A 0 in remitStatus would mean a payout in progress, so its neutral
 * value is NaN.
 */
const plain = { authStatus: 0, refundStatus: 0, remitStatus: NaN }

// An empty text expects the fallback look: a coupon has no card for 301.
test.each([
  ['deposit', 301, { authStatus: 2 }, 302, '审核未通过'],
  ['deposit', 301, { authStatus: 1 }, 301, '已核销'],
  ['deposit', 1, { authStatus: 2 }, 1, '等待提车'],
  ['deposit', 4, { remitStatus: 0 }, 4, '交易成功'],
  ['coupon', 1, { authStatus: 2 }, 202, '审核未通过'],
  ['coupon', 301, { authStatus: 2 }, 301, ''],
  ['coupon', -4, { refundStatus: 1 }, 203, '订单已取消'],
  ['coupon', -4, { refundStatus: 2 }, 204, '订单已取消'],
  ['coupon', 4, { remitStatus: 2 }, 205, '打款失败'],
  ['coupon', 4, { remitStatus: 0 }, 206, '打款中'],
  ['coupon', 4, {}, 4, '交易成功'],
  ['coupon', 0, { remitStatus: 0 }, 0, '等待付款'],
  ['other', 1, {}, 1, ''],
] as const)('a %s order of status %i with %o is in state %i', (kind, status, more, state, text) => {
  const order = { ...plain, kind, status, ...more }
  expect([stateOf(order), cardViewOf(order).text]).toEqual([state, text])
})
