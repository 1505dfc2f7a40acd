/*
 * Answers with made-up licence plate prices for a period, worked out from the dates by sine waves,
 * so nothing is stored. Source 1 has prices, source 2 has an empty list and any other is refused.
 */
import { refuse, type Area, type Example } from '../../call.ts'

const day = 86_400_000
const plates: [area: string, kind: string, yuan: number][] = [
  ['A', '黄牌', 420_000],
  ['A', '蓝牌', 260_000],
  ['C', '黄牌', 36_000],
]

/** Newest first. A day has the same price in every period. */
function pointsBetween(start: number, end: number) {
  // Both ends count: 1 to 3 January gives 3 days and, with three plates, 9 points. The dates must
  // be whole UTC days, or the day numbers become fractions.
  const days = Array.from({ length: (end - start) / day + 1 }, (_, back) => end / day - back)
  return days.flatMap(at =>
    plates
      .map(([simpleAreaName, licenseStats, yuan], kind) => ({
        date: new Date(at * day).toISOString().slice(0, 10),
        simpleCityName: '沪',
        simpleAreaName,
        licenseStats,
        price: Math.round((yuan * (1 + Math.sin(at / 23 + kind) / 9 + Math.sin(at / 3) / 70)) / 100) * 100,
      }))
      .reverse(),
  )
}

export const calls: Area = {
  'GET web/fetchPlatePrices': ({ query: { sourceId, startDate, endDate } }) => {
    const source = '示例车牌行情'
    if (sourceId === '2') return { cityName: '南京', source, priceVOList: [] }
    if (sourceId !== '1') return refuse(1005, '数据来源不存在')
    return { cityName: '上海', source, priceVOList: pointsBetween(Date.parse(startDate), Date.parse(endDate)) }
  },
}

export const examples: Example[] = [
  { address: '/license-plate-chart?sourceId=1', shows: '牌价走势', as: 'android' },
  { address: '/license-plate-chart?sourceId=2', shows: '没有价格' },
]
