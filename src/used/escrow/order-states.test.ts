/*
 * Runs order, appeal and refund codes through `shownStatus` and `stateOf` together, checking the
 * text and the buyer's action.
 */
import { expect, test } from 'vitest'
import { shownStatus, stateOf } from './order-states'

// The last four cases show that a cancelled order reads as a refund only with both a granted
// appeal and a refund status above 0.
test.each([
  [102, 0, 0, '等待买家确认', 'confirmReceipt'],
  [102, 3, 0, '卖家拒绝退款', undefined],
  [102, 5, 0, '平台拒绝退款', undefined],
  [103, 1, 0, '已申请退款', undefined],
  [103, 4, 0, '平台审核中', undefined],
  [103, 2, 0, undefined, undefined],
  [-4, 2, 0, '订单取消', undefined],
  [-4, 2, 1, '退款中', undefined],
  [-4, 6, 2, '退款成功', undefined],
  [-4, 0, 2, '订单取消', undefined],
])('order %i with appeal %i and refund %i shows %s', (order, appeal, refund, text, action) => {
  const state = stateOf(shownStatus(order, appeal, refund))
  expect([state.text, state.buyer]).toEqual([text, action])
})
