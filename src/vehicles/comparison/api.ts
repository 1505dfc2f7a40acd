import { answerOf, callByName, CallFailure, envelopeOf, httpClient, read } from '@/frame/server'
import { readCompareEntry } from './compare-entry'
import { readCompareImage } from './compare-images'
import { readAttributeGroup } from './goods-attributes'

/** Versions by their own or their models' ids, in the order in which they are compared. */
export async function fetchCompareList(ids: string[]) {
  const envelope = await envelopeOf(
    httpClient.get('carport/wap/goods/info/v2/compare/list', { params: { ids: ids.join() } }),
  )
  if (envelope.code !== 0) throw new CallFailure(envelope, 'networkdataerror')
  const entries = read.list(envelope.data, entry => readCompareEntry(entry, ids))
  // A model stands for its default version, which may be compared already. Without an id nobody knows which one it is.
  return entries.filter(({ carId }, place) => !carId || entries.findIndex(entry => entry.carId === carId) === place)
}

export const fetchCompareImages = (ids: string[]) =>
  answerOf(httpClient.get('carport/goods/compare/image', { params: { carIds: ids.join() } }), images =>
    read.list(images, readCompareImage),
  )

export const fetchGoodsAttributes = (goodId: string, energyType: string) =>
  answerOf(callByName('fetchGoodsAttributes', { goodId, energyType }), payload =>
    read.list(read.listData(payload), readAttributeGroup),
  )
