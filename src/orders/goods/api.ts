import { answerOf, apiBase, httpClient, read } from '@/frame/server'
import { readerId } from '@/frame/session'

/** Goods of a sale or an exchange, or a line of an order. */
export function readGoods(value: unknown) {
  const goods = read.record(value)
  const [thumb] = read.list(goods.thumbs, read.record)
  return {
    /** The whole record as the server sent it. */
    record: goods,
    goodsId: read.asSent(goods.goodsId),
    activityGoodsId: read.asSent(goods.activityGoodsId),
    name: read.text(goods.goodsName),
    picture: read.text(thumb?.imgUrl || goods.image || goods.goodsImage),
    /** Energy for one unit. */
    coins: read.number(goods.coins),
    cents: read.cents(goods.goodsPrice),
    /** The former price; of top-up goods the face value. */
    oldCents: read.cents(goods.goodsOldPrice),
    /** The price for the rider who starts a group: the ordinary one unless there is another. */
    groupHeadCents: read.centsIfGiven(goods.parentPrice) ?? read.cents(goods.goodsPrice),
    freightCents: read.cents(goods.expressPrice),
    /** In an order's line: the units bought, and the energy for all of them. */
    count: read.number(goods.goodsNum),
    sumCoins: read.number(goods.goodsSumCoins),
    /** 2 energy goods, 4 to 6 cards. Above 6 no energy is charged. */
    orderType: read.number(goods.orderType),
    /** 2 needs no delivery address. */
    goodsType: read.number(goods.goodsType) || 1,
    isGroupBuy: read.number(goods.category) === 2,
    isTopUp: read.number(goods.goodsCategory) === 1,
    /** A benefit for certified vehicle owners. */
    isOwnerBenefit: read.flag(goods.specialGood),
    /** Units that one rider may buy in a day. */
    limitNum: read.numberIfGiven(goods.limitNum),
    totalNum: read.number(goods.totalNum),
    remainQuantity: read.numberIfGiven(goods.remainQuantity),
    startsAt: read.time(goods.goodsUpTime),
    endsAt: read.time(goods.goodsDownTime),
  }
}

export type EnergyGoods = ReturnType<typeof readGoods>

/** Refuses with 7000001 when the goods are unavailable. `query` replaces the two ids in the request's query. */
export const getActivityGoodsDetail = (
  goodId: read.Id,
  activityGoodsId: read.Id,
  query: Record<string, unknown> = { goodId, activityGoodsId },
) =>
  answerOf(
    httpClient.get(
      `${apiBase.ACTIVITYMALL}goods/activityGoodsDetail/${[goodId, activityGoodsId].map(encodeURIComponent).join('/')}`,
      { params: { autherid: readerId(), ...query } },
    ),
    payload => read.ifFilled(payload, readGoods),
  )
