/*
 * Checks how a raw bench record turns into peaks, chart data and axis tops.
 */
import { expect, test } from 'vitest'
import { chartData, readDynoRecord, roundTop } from './horsepower'

const read = (horsepowerExcel?: unknown) => readDynoRecord({ carName: '逐风', powerHourseVO: { horsepowerExcel } })
const peaksOf = (horsepowerExcel?: unknown) => read(horsepowerExcel).curves.map(({ peak }) => peak)

// Peaks start from 0, so an empty or broken list gives 0; only a missing record leaves them
// undefined.
test.each([
  ['lists', '{"rpmList":[3000,3050],"psList":[20.5,"21"],"nmList":[30,null]}', [21, 30]],
  ['an empty list', '{"rpmList":[3000],"psList":[],"nmList":[30]}', [0, 30]],
  ['broken text', '{"rpmList":', [0, 0]],
  ['no record', undefined, [undefined, undefined]],
])('peaks of %s', (_, text, peaks) => expect(peaksOf(text)).toEqual(peaks))

test('curves keep off the axes, and a missing point is a gap', () => {
  // Margin 1 puts one empty spot at either end, so two speeds give four labels.
  const { labels, datasets } = chartData(read({ rpmList: [3000, 3050], psList: [20, ''], nmList: [30, 31] }), 1)
  expect(labels).toEqual(['', '3000', '3050', ''])
  expect(datasets.map(({ data }) => data)).toEqual([
    [null, 20, null, null],
    [null, 30, 31, null],
  ])
})

// For 118, a fifth is 23.6, which rounds up to 25, and five parts make 125.
test.each([
  [0, 5],
  [7.4, 7.5],
  [37, 40],
  [57.2, 60],
  [118, 125],
])('an axis for %d ends at %d', (peak, top) => expect(roundTop(peak)).toBe(top))
