/*
 * Checks the order and size of the sections for mixed types.
 */
import { expect, test } from 'vitest'
import { seriesSections } from './series-sections'

test('numeric types come first and ascending, the others as they are met', () => {
  // The index serves as `seriesId`. The leading zero makes "03" a non-number, kept apart from "3".
  const series = ['B', '10', '03', '3', 'A', 'B'].map((type, seriesId) => ({ type, seriesId, cxiName: '' }))
  const sections = seriesSections(series).map(({ group, items }) => `${group}:${items.length}`)
  expect(sections).toEqual(['3:1', '10:1', 'B:2', '03:1', 'A:1'])
})
