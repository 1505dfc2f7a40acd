/*
 * Checks how many equities are unlocked and locked, from no certification up to level 4.
 */
import { expect, test } from 'vitest'
import { equitiesAt } from './equities'

test.each([
  [-1, 0, 9],
  [0, 3, 6],
  [3, 8, 1],
  [4, 7, 0],
])('level %i has %i unlocked and %i locked equities', (level, unlocked, locked) => {
  expect(equitiesAt(level).map(({ rows }) => rows.length)).toEqual([unlocked, locked])
})
