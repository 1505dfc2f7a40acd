import type { ChartData, ChartOptions } from 'chart.js'
import { read } from '@/frame/server'

const measures = [
  { list: 'psList', name: '马力(Ps)', peakName: '轮上马力', unit: 'Ps', colour: '#3484DE' },
  { list: 'nmList', name: '扭矩(N·m)', peakName: '最大扭矩', unit: 'N·m', colour: '#0FC898' },
]

export type Curve = (typeof measures)[number] & {
  /** One at each engine speed; a gap where nothing was measured */
  values: (number | null)[]
  /** Missing without a record */
  peak?: number
}

/** What a test bench has measured of a vehicle. */
export interface DynoRecord {
  carName: string
  /** Engine speeds, from low to high */
  rpm: string[]
  /** Power and torque */
  curves: Curve[]
}

function readPoint(value: unknown) {
  const point = read.number(value, NaN)
  return Number.isNaN(point) ? null : point
}

export function readDynoRecord(from: unknown): DynoRecord {
  const { carName, powerHourseVO } = read.record(from)
  const { horsepowerExcel } = read.record(powerHourseVO)
  const lists = read.record(horsepowerExcel)
  return {
    carName: read.text(carName),
    rpm: read.list(lists.rpmList, speed => read.text(speed)),
    curves: measures.map(measure => {
      const values = read.list(lists[measure.list], readPoint)
      return { ...measure, values, peak: horsepowerExcel ? Math.max(0, ...values.map(Number)) : undefined }
    }),
  }
}

/** Empty spots before and after the curves, so that they don't touch the axes. */
const widen = <Spot>(spots: Spot[], by: number, empty: Spot) => {
  const margin = Array<Spot>(by).fill(empty)
  return [...margin, ...spots, ...margin]
}

export const chartData = ({ rpm, curves }: DynoRecord, margin: number): ChartData<'line'> => ({
  labels: widen(rpm, margin, ''),
  datasets: curves.map(({ name, colour, values }) => ({
    label: name,
    yAxisID: name,
    data: widen(values, margin, null),
    borderColor: colour,
    backgroundColor: colour,
    borderWidth: 2,
    tension: 0.4,
    pointRadius: 0,
  })),
})

const parts = 5
const roundParts = [1, 1.2, 1.5, 2, 2.5, 3, 4, 5, 6, 8, 10]

/** The top of an axis that is cut into round parts: 37 gives 40, 118 gives 125. */
export function roundTop(peak: number) {
  const part = peak / parts || 1
  const size = 10 ** Math.floor(Math.log10(part))
  return (roundParts.find(round => round * size >= part) ?? 10) * size * parts
}

const grey = '#979797'
const dashed = { color: grey, dash: [4, 4] }

/** Both axes are cut into as many parts, so that one set of lines serves both. */
export const chartOptions = ({ curves }: DynoRecord, isList: boolean): ChartOptions<'line'> => ({
  layout: { padding: isList ? { top: 26, bottom: 10 } : { top: 20, left: 12, right: 12, bottom: 10 } },
  scales: {
    x: {
      // The lowest of the dashed lines across the chart stands in for it.
      border: { display: false },
      grid: { display: false },
      ticks: { maxRotation: 0, autoSkipPadding: 24 },
      title: { display: !isList, text: '转速rpm', color: grey, font: { size: 14, weight: 'normal' } },
    },
    ...Object.fromEntries(
      curves.map(({ name, peak = 0 }, index) => [
        name,
        {
          position: index ? 'right' : 'left',
          min: 0,
          max: roundTop(peak),
          ticks: { count: parts + 1 },
          border: dashed,
          grid: { drawTicks: false, drawOnChartArea: !index, color: grey },
          title: { display: true, text: name },
        },
      ]),
    ),
  },
})
