/*
 * Checks the text of a span from negative input up to days.
 */
import { expect, test } from 'vitest'
import { timeSpanText } from './time-span'

// 7530 is two hours and 330 seconds. These make 5 minutes, and the last 30 seconds are dropped.
test.each([
  [-5, ''],
  [0, ''],
  [40, '40秒'],
  [60, '1分0秒'],
  [7530, '2小时5分'],
  [90_000, '1天1小时'],
])('%i seconds read "%s"', (seconds, text) => {
  expect(timeSpanText(seconds)).toBe(text)
})
