/*
 * Opens a goods page, or takes an exchange to its confirmation after checking the login and the
 * sale's start. The goods' record travels there through `goodData`, not in the address.
 */
import { withQuery } from '@/frame/address'
import { goTo, requireHostLogin } from '@/frame/page'
import { toast } from '@/frame/ui/toast'
import type { EnergyGoods } from './api'
import { goodData } from './good-data'
import { cardKindOf } from './kinds'

export function openGoodsDetail(goods: EnergyGoods, kind: 'group' | 'phone' | 'normal') {
  const query = { type: goods.isGroupBuy ? 'group' : kind, activityGoodsId: goods.activityGoodsId }
  goTo(withQuery(`/goods-detail/${encodeURIComponent(goods.goodsId)}`, query))
}

/** Leads to the confirmation of an energy exchange. */
export function goConfirmOrder({ record, goodsId, orderType, startsAt }: EnergyGoods) {
  if (!requireHostLogin()) return
  if (Date.now() < startsAt) return void toast('活动未开始')
  // Has to come before goTo, as goodsToOrder looks for this record.
  goodData.give(record)
  // Type 5 has a card's name and adds both fields; type 2 has none and adds nothing.
  const special = cardKindOf(orderType) ? { isSpecial: 'true', orderType } : {}
  goTo(withQuery('/confirm-order', { id: goodsId, num: 1, type: 'energy', ...special }))
}
