/*
 * Follows price points through trendOf and chartData in one go.
 */
import { expect, test } from 'vitest'
import { chartData, trendOf } from './trend'

test('draws the first three series in ten thousands, with the first price of a date and 0 for none', () => {
  const rows = [
    ['2026-03-01', 'A', 950],
    ['2026-03-01', 'A', 1],
    ['2026-03-01', 'B', 20_000],
    ['2026-03-02', 'C', 30_000],
    ['2026-03-02', 'D', 40_000],
    ['2026-03-02', 'A', 1000],
    ['2026-03-03', 'D', 40_000],
  ] as const
  // D is the fourth series, so it is dropped, and 03.03 with it. A's first price on 03.01 wins:
  // 950 becomes 0.095.
  expect(chartData(trendOf(rows.map(([date, series, yuan]) => ({ date, series, yuan }))))).toMatchObject({
    labels: ['03.01', '03.02'],
    datasets: [
      { label: 'A', data: [0.095, 0.1] },
      { label: 'B', data: [2, 0] },
      { label: 'C', data: [0, 3] },
    ],
  })
})
