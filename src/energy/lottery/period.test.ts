/*
 * Pins the texts that a period shows for its prize value, winners and draw time.
 */
import { expect, test } from 'vitest'
import { formatDrawTime, maskWinnerName, valueText } from './period'

// A main value of 0 is hidden like a missing one, so "0+20" reads as stars plus 20. A second part
// that isn't a number adds nothing.
test.each([
  ['9800+2700', false, '9800 +￥2700'],
  ['9800+2700', true, '9800'],
  ['9800+none', false, '9800'],
  ['0+20', false, '***** +￥20'],
  ['', false, '*****'],
])('the value "%s" of a period (single prize: %s) reads "%s"', (goodsPriceStr, isSinglePrize, text) => {
  expect(valueText({ goodsPriceStr, isSinglePrize })).toBe(text)
})

// A one-letter name gives its letter twice.
test('winners are masked by whole characters, except in a single-prize period', () => {
  expect(['ABC', 'A', '🏍车手🏁', ''].map(name => maskWinnerName(name, false))).toEqual(['A**C', 'A**A', '🏍**🏁', ''])
  expect(maskWinnerName('ABC', true)).toBe('ABC')
})

test('the draw time names its weekday', () => {
  expect(formatDrawTime(new Date(2026, 2, 5, 20, 30).getTime())).toBe('3月5日（周四）20:30')
})
