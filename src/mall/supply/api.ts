/*
 * Loads a supply topic with its floors, and the goods of one floor page by page. A floor's `id`
 * from the topic is what `fetchFloorGoods` takes as `floorId`. Texts and amounts are normalised
 * for display, while the goods' identifying values keep the form they came in.
 */
import { answerOf, callByName, read, rowsOf } from '@/frame/server'
import { readAmount } from '../goods/api'

function readFloor(raw: unknown) {
  const { id, floorNavigationName, floorImg } = read.record(raw)
  return { id: read.text(id), name: read.text(floorNavigationName), floorImg: read.text(floorImg) }
}

function readTopic(raw: unknown) {
  const { topicName, topicImg, backgroundColor, floorList } = read.record(raw)
  return {
    topicName: read.text(topicName),
    topicImg: read.text(topicImg),
    backgroundColor: read.text(backgroundColor),
    floorList: read.list(floorList, readFloor),
  }
}

export const fetchSupplyTopic = (topicId: string) =>
  answerOf(callByName('fetchSupplyTopic', { topicId }), payload => read.ifFilled(payload, readTopic))

/** The merchants' app gets these as they came, and no key for one that didn't. */
const asReceived = (value: unknown) => (value == null ? undefined : read.asSent(value))

/**
 * `goodsSource` is used twice: unconverted for handing on, and as a number for `isSelfOperated`,
 * which is true for 1 alone. Null and undefined both become undefined, since JSON would keep a
 * null key but leaves out an undefined one.
 */
function readFloorGoods(raw: unknown) {
  const goods = read.record(raw)
  return {
    goodsId: asReceived(goods.goodsId),
    goodsSource: asReceived(goods.goodsSource),
    isSelfOperated: read.number(goods.goodsSource) === 1,
    firstImg: read.text(goods.firstImg),
    goodsName: read.text(goods.goodsName),
    /** Coins that the buyer gets back */
    canRefundGold: readAmount(goods.canRefundGold),
    zorbelSalePrice: read.text(goods.zorbelSalePrice),
    marketPrice: readAmount(goods.marketPrice),
  }
}

export type FloorGoods = ReturnType<typeof readFloorGoods>

export async function fetchFloorGoods(query: { page: number; limit: number; floorId: string }) {
  // An answer that doesn't mention `haveNextPage` counts as the last page, so a list doesn't go on
  // asking.
  const { rows, haveNextPage = false } = await rowsOf(callByName('fetchFloorGoods', query), readFloorGoods)
  return { rows, haveNextPage }
}
