/*
 * Checks that conditions survive being stored as a filter and read back, and that typed price
 * ranges get the right words and amounts.
 */
import { expect, test } from 'vitest'
import { conditionFor, conditionsOf, customPrice, filterOf } from './vehicle-filter'

const labels = [{ labelId: '7', labelName: '通勤代步' }]

test.each([
  ['car', '踏板', { car: 3 }],
  ['displacement', '125-250cc', { displacementMin: '125', displacementMax: '250' }],
  ['displacement', '1000cc以上', { displacementMin: '1000', displacementMax: '' }],
  ['price', '0-1万', { priceMin: 0, priceMax: 10000 }],
  ['price', '20万以上', { priceMin: 200000, priceMax: '' }],
  ['label', '通勤代步', { label: '7' }],
])('%s "%s" comes back from the session as it was chosen', (type, text, filter) => {
  const condition = conditionFor(type, text, labels)
  expect(condition?.filter).toEqual(filter)
  // The trip through JSON does what session storage does; `conditionsOf` then rebuilds the words
  // from the bare values, such as 200000 back to 20万以上.
  const stored = JSON.parse(JSON.stringify(filterOf(condition ? [condition] : [])))
  expect(conditionsOf(stored, labels)).toEqual([condition])
})

// An empty end counts as 0 and is stored as an empty string, though the words still say 0: nothing
// to 5 reads 0-5万.
test.each([
  ['3', '5', '3-5万', 30000, 50000],
  ['1.11', '', '1.11万起', 11100, ''],
  ['', '5', '0-5万', '', 50000],
])('a range from "%s" to "%s" reads %s, in whole yuan', (low, high, text, priceMin, priceMax) => {
  expect(customPrice(low, high)).toEqual({ type: 'price', text, filter: { priceMin, priceMax } })
})

test('a range from nothing to nothing is none', () => expect(customPrice('0', '')).toBeUndefined())
