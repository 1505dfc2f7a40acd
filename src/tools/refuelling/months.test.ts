/*
 * The current time is fixed at 21 May 2026, so "本月" means the same month whenever the test runs.
 */
import { expect, test } from 'vitest'
import { groupByMonth } from './months'

test('groups neighbouring records by month, and names the year only of other years', () => {
  const days = ['2026/05/20', '2026/05/01', '2026/03/31', '2025/05/20', '', '2026/03/02']
  // An empty day parses to NaN, which `|| 0` turns into a record without a time; its label is
  // empty.
  const records = days.map(day => ({ orderedAt: Date.parse(day) || 0 }))
  const groups = groupByMonth(records, Date.parse('2026/05/21'))
  expect(groups.map(({ label, records }) => `${label}:${records.length}`)).toEqual([
    '本月:2',
    '03月:1',
    '2025年05月:1',
    ':1',
    '03月:1',
  ])
})
