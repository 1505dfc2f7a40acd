/*
 * Pins how records fall into labelled groups around a fixed noon on 20 May 2026.
 */
import { expect, test } from 'vitest'
import { groupByMonth } from './months'

// The second record of 20 May opens another 今日 group, because only neighbours merge. An unreadable
// time gets an empty label.
test('records are grouped by their labels, in the order in which they came', () => {
  const times = ['2026-05-20 08:00:00', '2026-05-02', '2026-05-01', '2026-05-20', '2026-03-20', '2025-05-20', 'never']
  const records = times.map((createTime, id) => ({ id, createTime, itemName: '', amount: 1 }))
  const groups = groupByMonth(records, new Date(2026, 4, 20, 12).getTime())
  expect(groups.map(({ month }) => month)).toEqual(['今日', '本月', '今日', '03月', '2025年05月', ''])
  expect(groups[1].records).toHaveLength(2)
})
