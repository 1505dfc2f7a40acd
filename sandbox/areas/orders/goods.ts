/*
 * Keeps the activity goods for each visitor and answers the goods detail call from them.
 */
import { refuse, remember, type Area, type Call } from '../../call.ts'
import { activityGoods } from '../../data/goods.ts'
import { readerOf } from '../frame/accounts.ts'

/** The goods with a visitor's own stock, which orders lower. */
export const goodsOf = remember(activityGoods)

export const goodsWith = (call: Call, goodsId: unknown) =>
  goodsOf(call).find(goods => goods.goodsId === Number(goodsId))

export const calls: Area = {
  'GET campaign-mall/goods/activityGoodsDetail/:goodId/:activityGoodsId'(call) {
    const goods = goodsWith(call, call.params.goodId)
    if (!goods) return refuse(7000001, '商品已下架')
    // Without a login the address id is 0. It is set on a copy, so the remembered goods keep
    // theirs for later calls.
    return readerOf(call) ? goods : { ...goods, shippingAddressId: 0 }
  },
}
