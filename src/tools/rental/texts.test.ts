/*
 * Pins the wording of plates, payments and countdowns, empty results included, with one table of
 * cases for each function.
 */
import { expect, test } from 'vitest'
import { timeLeftParts } from '@/frame/format'
import { countdownText, paymentText, plateText } from './texts'

test.each([
  ['沪A12345', '2021-06-01', '沪A***45 / 2021年上牌'],
  ['沪A12345', 2021, '沪A***45 / 2021年上牌'],
  ['沪A12345', new Date(2019, 5, 1).getTime(), '沪A***45 / 2019年上牌'],
  ['沪A1', '', '沪A***'],
  ['', '', ''],
])('plate %s of %s reads "%s"', (plate, plateDate, text) => {
  expect(plateText({ plate, plateDate })).toBe(text)
})

// The two cases of -4 differ only in the payment time, which decides whether a payment is
// mentioned.
test.each([
  [0, 0, '需付款'],
  [121, 0, '已付款'],
  [-4, 0, ''],
  [-4, 1_700_000_000_000, '已付款'],
])('the sum of a rental in state %i, paid at %i, is called "%s"', (status, paidAt, text) => {
  expect(paymentText({ status, paidAt })).toBe(text)
})

// 90005 is 25 × 3600 + 5: hours run on past a day, and the 0 minutes stay between hours and
// seconds.
test.each([
  [0, ''],
  [1, '1秒后'],
  [90, '1分钟30秒后'],
  [90_005, '25小时0分钟5秒后'],
])('%i seconds left read "%s"', (seconds, text) => {
  expect(countdownText(timeLeftParts(seconds))).toBe(text)
})
