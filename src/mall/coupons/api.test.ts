import { expect, test } from 'vitest'
import { couponAmount } from './api'

test.each([
  [20, '20.00'],
  [20.5, '20.5'],
  ['20.50', '20.50'],
  [0, '00.00'],
  [undefined, '00.00'],
])('a coupon of %s reads %s', (price, text) => expect(couponAmount(price)).toBe(text))
