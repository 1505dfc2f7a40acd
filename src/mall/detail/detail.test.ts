/*
 * Checks the price sums and the grouping of variants.
 */
import { expect, test } from 'vitest'
import { paidAmount, priceSteps } from './prices'
import { colourVariants } from './variants'

// The subsidy shows in the steps but is not taken off: 69.9 less 10 is 59.9. A coupon above the
// price stops at 0.
test.each([
  ['69.9', '10', '3', '59.9', '原价¥69.9-券¥10-补贴¥3'],
  ['358.50', '', '', '358.50', '原价¥358.50'],
  ['8.8', '10', '', '0', '原价¥8.8-券¥10'],
])('%s less a coupon of %j and a subsidy of %j', (sellPrice, couponAmount, remitAmount, paid, steps) => {
  const prices = { sellPrice, couponAmount, remitAmount }
  expect([paidAmount(prices), priceSteps(prices)]).toEqual([paid, steps])
})

// Sizes come from the first run of a colour only, so the L of blue and the later XL of red are
// left out.
test.each([
  ['red:S red:M blue:L red:XL', ['red blue red', 'S M']],
  ['red:S red:M', ['red', 'S M']],
  ['red: blue:L', ['red blue']],
  ['', []],
])('the variants %j give the colours and sizes %j', (written, shown) => {
  const skus = (written.match(/\S+/g) ?? [])
    .map(sku => sku.split(':'))
    .map(([name, size]) => ({ name, size, image: '' }))
  expect(colourVariants(skus).map(({ values }) => values.map(({ name }) => name).join(' '))).toEqual(shown)
})
