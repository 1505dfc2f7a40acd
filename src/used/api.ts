import { answerOf, CallFailure, httpClient, isRefusal, read, rowsOf } from '@/frame/server'
import { readerId } from '@/frame/session'
import { readListing, readListingDetail } from './listing'

export const listingPath = (action: string) => `transaction/dezurUsedCarController/${action}`

const get = (action: string, params?: Record<string, unknown>) => httpClient.get(listingPath(action), { params })
const readListings = (payload: unknown) => read.list(payload, readListing)

/** Gives nothing for a listing that doesn't exist. */
export const getUsedCarDetail = (id: read.Id) =>
  answerOf(get('getDetail', { id, userId: readerId() }), payload => (payload ? readListingDetail(payload) : undefined))

/** `query` is the whole query text, paging keys included. */
export const searchUsedCars = (query: string) =>
  rowsOf(get(`searchSecondHandList?${query}`), readListing, read.listData)

export const listHotUsedCars = () => answerOf(get('getHotUsedCar'), readListings)

export const listSimilarUsedCars = (id: read.Id) => answerOf(get('getSimilar', { id }), readListings)

export const listShopUsedCars = (request: { shopId: read.Id; page: number; limit: number }) =>
  rowsOf(get('otherSourceList', request), readListing, read.listData)

/** For `catch`: the market's empty states have one text for every refusal. */
export function asNotFound(failure: unknown): never {
  throw isRefusal(failure) ? new CallFailure({ ...failure.envelope, msg: '未找到数据' }, failure.word) : failure
}
