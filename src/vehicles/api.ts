import { answerOf, httpClient, read } from '@/frame/server'
import { readModel } from './vehicle-model'

/** Provinces, cities and everything else have their own prices and dealers. */
const publicityType = (areaName: string) => (areaName.includes('省') ? 2 : areaName.includes('市') ? 1 : 3)

/** A model with the prices and dealers of an area. Nothing when the library doesn't know the id. */
export const fetchGoodsDetail = (id: string, areaName: string) =>
  answerOf(
    httpClient.get(`carport/goods/info/v3/detail/${encodeURIComponent(id)}`, { params: { areaName, publicityType: publicityType(areaName) } }),
    payload => (Object.keys(read.record(payload)).length ? readModel(payload) : undefined),
  )

export interface PraiseScore {
  score: string
  /** With one decimal, such as "8.0" */
  totalScore: string
  /** Ratings behind it */
  totalNums: number
}

export const fetchGoodsPraiseScore = (id: string) =>
  answerOf(httpClient.get(`carport/goods/praise/v1/score/${encodeURIComponent(id)}`), (payload): PraiseScore => {
    const { score, totalScore, totalNums } = read.record(payload)
    return { score: read.text(score), totalScore: read.text(totalScore), totalNums: read.number(totalNums) }
  })
