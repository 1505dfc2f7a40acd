/*
 * Checks that `shapeOf` gives height by width, and nothing for missing, zero or extreme sizes.
 */
import { expect, test } from 'vitest'
import { shapeOf } from './pictures'

test.each([
  ['/a.png?_750_500', 500 / 750],
  ['/a.png', undefined],
  ['/a.png?_0_0', undefined],
  ['/a.png?_1_99999999', undefined],
])('the shape of %s', (address, shape) => {
  expect(shapeOf(address)).toBe(shape)
})
