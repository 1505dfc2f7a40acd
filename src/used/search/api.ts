/*
 * Fetches the hot brands of the used-car search, with ids as text, the form in which the filters
 * keep their `brandIds`.
 */
import { answerOf, httpClient, read } from '@/frame/server'
import { listingPath } from '../api'

export interface HotBrand {
  brandId: string
  brandName: string
}

export const listUsedCarHotBrands = () =>
  answerOf(httpClient.get(listingPath('hotBrand/list')), (payload): HotBrand[] =>
    read
      .list(payload, read.record)
      .map(({ brandId, brandName }) => ({ brandId: read.text(brandId), brandName: read.text(brandName) })),
  )
