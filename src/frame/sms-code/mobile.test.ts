/*
 * Runs the number check over usable and unusable input: strings, one plain number, wrong lengths,
 * a space, a country prefix and nothing.
 */
import { expect, test } from 'vitest'
import { isInvalidMobile } from './mobile'

test.each([
  ['13800000001', false],
  [19912345678, false],
  ['12800000001', true],
  ['1380000000', true],
  ['138000000011', true],
  ['138 0000001', true],
  ['+8613800000001', true],
  ['', true],
])('%s is no mobile number: %s', (text, isInvalid) => {
  expect(isInvalidMobile(text)).toBe(isInvalid)
})
