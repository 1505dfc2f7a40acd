/*
 * Loads a recommendation topic with its goods, and switches a goods' favourite state. The topic
 * comes first, since its `chooseProductDepotId` has the form of the id that the goods are asked
 * for with. Raw answers are narrowed field by field, so pages depend on these readers and not on
 * the server's shape.
 */
import { safeAddress } from '@/frame/address'
import { answerOf, callByName, read } from '@/frame/server'
import { readMallGoods } from '../goods/api'

function readTopic(raw: unknown) {
  const topic = read.record(raw)
  // The address passes two filters: `safeAddress`, then the test for a scheme. A path within the
  // site such as "/mall/detail" fails the second and gives an empty `jumpUrl`.
  const jumpUrl = safeAddress(read.text(topic.jumpUrl))
  return {
    name: read.text(topic.name),
    cover: read.text(topic.cover),
    backgroundColor: read.text(topic.backgroundColor),
    /** An http or https address, else empty. */
    jumpUrl: /^https?:/.test(jumpUrl) ? jumpUrl : '',
    chooseProductDepotId: read.text(topic.chooseProductDepotId),
    shareImage: read.text(topic.shareImage),
    shareDescribe: read.text(topic.shareDescribe),
  }
}

export const fetchGoodThingTopic = (id: string) =>
  answerOf(callByName('fetchGoodThingTopic', { id }), payload => read.ifFilled(payload, readTopic))

function readGoodThing(raw: unknown) {
  const goods = read.record(raw)
  // The first entry holds the addresses of all pictures.
  const [first] = read.list(goods.rotationImg, read.record)
  return {
    ...readMallGoods(raw),
    pictures: read.commaList(first?.imgUrl),
    isFavourite: read.number(goods.favorite) !== 0,
    introduce: read.text(goods.introduce),
    comments: read.list(goods.commodityEvaluation, read.text),
  }
}

export type GoodThing = ReturnType<typeof readGoodThing>

/**
 * Asks for a single page of up to 200 goods. The key `choopseProductDepotId` goes into the call
 * under this very spelling.
 */
export const fetchGoodThingGoods = (choopseProductDepotId: string) =>
  answerOf(callByName('fetchGoodThingGoods', { channel: 0, page: 1, limit: 200, choopseProductDepotId }), raw =>
    read.list(raw, readGoodThing),
  )

/** `code` "1" adds the goods to the rider's favourites, "0" removes it. */
export const toggleGoodsFavorite = (change: {
  code: '0' | '1'
  relatedid: read.Id
  type: string
  autherid?: read.Id
}) => answerOf(callByName('toggleGoodsFavorite', change), () => {})
