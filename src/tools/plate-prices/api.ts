/*
 * Fetches a source's plate prices up to today and reads them into points, whose reversed order
 * trendOf relies on for its dates.
 */
import { formatDate } from '@/frame/format'
import { answerOf, callByName, read } from '@/frame/server'

function readPoint(row: unknown) {
  const { date, simpleCityName, simpleAreaName, licenseStats, price } = read.record(row)
  return {
    date: read.text(date),
    series: [simpleCityName, simpleAreaName, licenseStats].map(part => read.text(part)).join(''),
    yuan: read.number(price),
  }
}

export type PricePoint = ReturnType<typeof readPoint>

/**
 * setDate rolls over month ends: seven days before 3 May is day -4, which is 26 April. It returns
 * a timestamp, which formatDate receives.
 */
function daysAgo(days: number) {
  const day = new Date()
  return formatDate(day.setDate(day.getDate() - days), 'YYYY-MM-DD')
}

/** The prices of the last days, oldest first. */
export const fetchPlatePrices = (sourceId: string, days: number) =>
  answerOf(callByName('fetchPlatePrices', { startDate: daysAgo(days), endDate: daysAgo(0), sourceId }), payload => {
    const { cityName, source, priceVOList } = read.record(payload)
    return {
      days,
      cityName: read.text(cityName),
      source: read.text(source),
      points: read.list(priceVOList, readPoint).reverse(),
    }
  })
