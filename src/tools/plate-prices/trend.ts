import type { ChartData, ChartOptions } from 'chart.js'
import type { PricePoint } from './api'

/** One for each line; further series are left out. */
const colours = ['#d62a23', '#2f6fd6', '#ff9600']

const distinct = (texts: string[]) => [...new Set(texts)]

/** A line for each series, with its price at every date: 0 where it has none. */
export function trendOf(points: PricePoint[]) {
  const names = distinct(points.map(({ series }) => series)).slice(0, colours.length)
  const dates = distinct(points.filter(({ series }) => names.includes(series)).map(({ date }) => date))
  const lines = names.map((name, index) => {
    const own = points.filter(({ series }) => series === name)
    return { name, colour: colours[index], prices: dates.map(day => own.find(({ date }) => date === day)?.yuan ?? 0) }
  })
  return { dates, lines }
}

export const chartData = ({ dates, lines }: ReturnType<typeof trendOf>): ChartData<'line'> => ({
  labels: dates.map(date => date.slice(5).replace('-', '.')),
  datasets: lines.map(({ name, colour, prices }) => ({
    label: name,
    data: prices.map(yuan => yuan / 10_000),
    borderColor: colour,
    backgroundColor: colour,
    borderWidth: 2,
    cubicInterpolationMode: 'monotone',
    pointRadius: 0,
  })),
})

// The library dashes only grid lines, so the first of them stands in for the axis line.
const axis = {
  border: { display: false, dash: [4, 4] },
  grid: { drawTicks: false, color: ({ index }: { index: number }) => (index ? 'transparent' : '#c8ccd4') },
}
const ticks = { font: { size: 10 }, padding: 8 }

export const chartOptions: ChartOptions<'line'> = {
  layout: { padding: { right: 10, bottom: 15 } },
  scales: {
    x: { ...axis, ticks: { ...ticks, maxRotation: 0, autoSkipPadding: 20 } },
    y: { ...axis, beginAtZero: true, ticks },
  },
}
