/*
 * Asks the server for the dealers of a version and for the details of one offer. Both requests go
 * through `answerOf`, which is given a reader for the payload. `fetchDealers` passes area, type
 * and page on as the search holds them, so widening and paging are decided elsewhere.
 */
import { answerOf, callByName, httpClient, read } from '@/frame/server'
import { readDealer, readOffer } from './dealer'
import type { DealerSearch, ReaderPlace } from './dealer-search'

/** Dealers who sell a version: 20 a page, recommended (category 1) or the nearest first (2). */
export const fetchDealers = (
  { lng, lat }: ReaderPlace,
  { cityName, outCityName, type, page }: DealerSearch,
  of: { category: number; brandId: string; goodsId: string },
) =>
  answerOf(
    httpClient.get('carport/business/shop/car/list', {
      params: {
        category: of.category,
        lon: lng,
        lat,
        cityName,
        outCityName,
        type,
        brandId: of.brandId,
        goodsId: of.goodsId,
        page,
        rows: 20,
      },
    }),
    payload => read.list(payload, readDealer),
  )

export const fetchOfferDetail = (offer: { activityId: string; shopId?: string }) =>
  answerOf(callByName('fetchOfferDetail', offer), payload => read.ifFilled(payload, readOffer))
