import type { LocationQuery } from 'vue-router'
import { queryText } from '@/frame/address'
import type { read } from '@/frame/server'
import { getActivityGoodsDetail, readGoods, type EnergyGoods } from '../goods/api'
import { goodData } from '../goods/good-data'
import { cardKindOf, chargesEnergy } from '../goods/kinds'

/** What the query of "/confirm-order" says about the order. */
export function orderKindOf(query: LocationQuery) {
  const [type, group] = [queryText(query.type), queryText(query.group)]
  const isSpecial = 'isSpecial' in query
  return {
    isEnergy: type === 'energy',
    isGroup: type === 'group',
    isPhone: type === 'phone',
    isGroupHead: group === 'group',
    joinedGroup: group === 'group' ? '' : group,
    /** An exchange for a card, and that card's name. */
    isSpecial,
    card: isSpecial ? cardKindOf(Number(queryText(query.orderType))) : '',
    carMall: queryText(query.mallType) === 'carMall',
    quantity: Math.max(1, parseInt(queryText(query.quantityNum)) || 1),
    addressId: parseInt(queryText(query.addressId)) || 0,
    // The query's `groupId` holds the id of the goods, not of a group.
    goodsId: queryText(query.groupId),
    activityGoodsId: queryText(query.activityGoodsId) || queryText(query.activityId),
  }
}

export type OrderKind = ReturnType<typeof orderKindOf>

/**
 * The handed-over goods, unless the query names others: joining a group hands none over. What is `shown` already is
 * asked for again, as its price may have changed.
 */
export async function goodsToOrder({ goodsId, activityGoodsId }: OrderKind, shown?: EnergyGoods) {
  const handed = readGoods(goodData.peek())
  const isMeant = (asked: string, id: read.Id) => !asked || asked === String(id)
  const isHanded = isMeant(goodsId, handed.goodsId) && isMeant(activityGoodsId, handed.activityGoodsId)
  if (!shown && handed.goodsId && isHanded) return handed
  const asked = shown ?? { goodsId, activityGoodsId }
  const loaded = asked.goodsId ? await getActivityGoodsDetail(asked.goodsId, asked.activityGoodsId) : undefined
  return loaded && { ...loaded, coins: chargesEnergy(loaded.orderType) ? loaded.coins : 0 }
}

export const unitCentsOf = (goods: EnergyGoods, { isGroupHead }: OrderKind) =>
  isGroupHead ? goods.groupHeadCents : goods.cents

/** To be compared: money, freight and energy. Only loaded goods leave out energy that isn't charged. */
export const costOf = (goods: EnergyGoods, kind: OrderKind) =>
  [unitCentsOf(goods, kind), goods.freightCents, chargesEnergy(goods.orderType) ? goods.coins : 0].join()

/** Whether the order is paid for as it is placed: with energy alone, or from the wallet. No payment sheet follows. */
export const isSettledAtOnce = (goods: EnergyGoods, kind: OrderKind) =>
  kind.isPhone || !(unitCentsOf(goods, kind) + goods.freightCents)
