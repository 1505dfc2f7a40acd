/*
 * Checks how coupon prices are written and which values of isUse mean received.
 */
import { expect, test } from 'vitest'
import { couponAmount, readCouponActivity } from './api'

test.each([
  [20, '20.00'],
  [20.5, '20.5'],
  ['20.50', '20.50'],
  [0, '00.00'],
  [undefined, '00.00'],
])('a coupon of %s reads %s', (price, text) => expect(couponAmount(price)).toBe(text))

test('a coupon counts as received with any value but none and 0', () => {
  // The text "0" is truthy in JavaScript, so it needs its own check to count as not received.
  const couponList = [true, 2, '1', false, 0, '0', null].map(isUse => ({ isUse }))
  const received = readCouponActivity({ couponList }).coupons.map(({ isReceived }) => isReceived)
  expect(received).toEqual([true, true, true, false, false, false, false])
})
