import { read } from '@/frame/server'

/** Goods that stand in a text or beside it. Prices are texts as their shop gives them. */
export interface ContentGoods {
  picture: string
  goodsName: string
  /** The shop's name before its prices */
  source: string
  /** Struck through; the app's own goods have none */
  listPrice: string
  /** Official subsidy */
  remitAmount: string
  couponAmount: string
  discountsPrice: string
}

const ownMall = 3
const sources: Record<number, string | undefined> = { 1: '淘宝', 2: '京东', [ownMall]: '自营' }

/** A goods record, or a block that holds one as JSON text beside fields of its own. */
export function readGoods(raw: unknown): ContentGoods {
  const block = read.record(raw)
  const goods = { ...block, ...read.record(block.content) }
  const text = (name: string) => read.text(goods[name])
  /** An amount of nothing isn't told. */
  const amount = (name: string) => (Number(goods[name]) === 0 ? '' : text(name))
  const goodsType = read.number(goods.goodsType, 1)
  return {
    picture: text('firstImg') || text('img'),
    goodsName: text('goodsName'),
    source: sources[goodsType] ?? '',
    listPrice: goodsType === ownMall ? '' : amount('sellPrice'),
    remitAmount: amount('remitAmount'),
    couponAmount: amount('couponAmount'),
    discountsPrice: amount('discountsPrice'),
  }
}
