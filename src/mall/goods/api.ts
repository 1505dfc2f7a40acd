import { callByName, read, rowsOf } from '@/frame/server'

/** A goods of any platform or of the own mall. Amounts are yuan, as the server wrote them; one of 0 is empty. */
export interface OutsideGoods {
  id: read.Id
  /** A code of `sources.ts`; empty for none. */
  sourceType: read.Id
  goodsName: string
  firstImg: string
  sellPrice: string
  /** List price */
  goodsPrice: string
  /** What remains after the coupon and the official subsidy */
  discountsPrice: string
  /** Official subsidy */
  remitAmount: string
  couponAmount: string
  /** Stands for the words of the subsidy. */
  otherTagImg: string
  sellCount: string
  linkUrl: string
  jdSpuid: read.Id
}

/** Goods of the own mall have offers of their own. For other goods these fields are empty. */
export interface MallGoods extends OutsideGoods {
  goodsDescription: string
  /** From this amount on, `selfCouponPrice` is taken off. */
  selfFullPrice: string
  selfCouponPrice: string
  /** 2: taken off each time the amount is reached. */
  couponUseType: number
  /** The part of the price that energy can pay */
  energyDiscountPrice: string
  afterCouponPrice: string
  minSeckillPrice: string
}

export const readAmount = (value: unknown) => (Number(value) === 0 ? '' : read.text(value))

export function readMallGoods(raw: unknown): MallGoods {
  const goods = read.record(raw)
  return {
    id: read.asSent(goods.id),
    sourceType: read.asSent(goods.sourceType),
    goodsName: read.text(goods.goodsName),
    firstImg: read.text(goods.firstImg),
    sellPrice: readAmount(goods.sellPrice),
    goodsPrice: readAmount(goods.goodsPrice),
    discountsPrice: read.text(goods.discountsPrice),
    remitAmount: readAmount(goods.remitAmount),
    couponAmount: readAmount(goods.couponAmount),
    otherTagImg: read.text(goods.otherTagImg),
    sellCount: readAmount(goods.sellCount),
    linkUrl: read.text(goods.linkUrl),
    jdSpuid: read.asSent(goods.jdSpuid),
    goodsDescription: read.text(goods.goodsDescription),
    selfFullPrice: readAmount(goods.selfFullPrice),
    selfCouponPrice: read.text(goods.selfCouponPrice),
    couponUseType: read.number(goods.couponUseType),
    energyDiscountPrice: readAmount(goods.energyDiscountPrice),
    afterCouponPrice: readAmount(goods.afterCouponPrice),
    minSeckillPrice: readAmount(goods.minSeckillPrice),
  }
}

export interface GoodsQuery {
  orderType: number
  /** Direction: 1 or 2 */
  orderSort: number
  page: number
  limit: number
  choopseProductDepotIds?: read.Id
  brandIdsStr?: read.Id
  brandId?: read.Id
  shopId?: read.Id
  /** 0 all platforms, 1 Taobao and Tmall, 2 JD */
  channel?: read.Id
  firstCategory?: read.Id
}

export const fetchMallGoods = (query: GoodsQuery) => rowsOf(callByName('fetchMallGoods', { ...query }), readMallGoods)
