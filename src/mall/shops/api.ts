/*
 * Loads what the brand, store and self-operated shop pages show: their headings, category tabs and
 * some of their goods. Each call passes its raw answer through a reader, so the pages get texts
 * and numbers under stable names. The category calls end in the same `name` and `text` shape,
 * whichever field the server keeps the id in.
 */
import { answerOf, callByName, envelopeOf, read, rowsOf } from '@/frame/server'
import { readMallGoods } from '../goods/api'

/** A category as a tab or a chip: `name` is its id. */
function readCategory(raw: unknown, idField: 'id' | 'categoryId') {
  // `idField` is chosen by the caller: a brand's categories have their id in `id`, the store's and
  // the self-operated ones in `categoryId`.
  const category = read.record(raw)
  return { name: read.text(category[idField]), text: read.text(category.categoryName) }
}

const readCategories = (raw: unknown) => read.list(raw, category => readCategory(category, 'categoryId'))

/**
 * `shareTitle` prefers the goods' name. With an empty `goodsName` and the brand "A" it is "A".
 */
function readBrand(raw: unknown) {
  const { icon, brandName, introduce, recommendPicture, goodsName } = read.record(raw)
  return {
    icon: read.text(icon),
    brandName: read.text(brandName),
    introduce: read.text(introduce),
    recommendPicture: read.text(recommendPicture),
    shareTitle: read.text(goodsName) || read.text(brandName),
  }
}

export const fetchMallBrand = (brandId: string) => answerOf(callByName('fetchMallBrand', { brandId }), readBrand)

export const fetchBrandCategories = (brandId: string) =>
  answerOf(callByName('fetchBrandCategories', { brandId, channel: 0 }), raw =>
    read.list(raw, category => readCategory(category, 'id')),
  )

/**
 * The picture's field is `first_img` here, unlike the `firstImg` of the store's answer.
 */
function readNewGoods(raw: unknown) {
  const goods = read.record(raw)
  return { picture: read.text(goods.first_img), salePrice: read.text(goods.salePrice) }
}

export type NewGoods = ReturnType<typeof readNewGoods>

/**
 * Asks for page 1 only and gives a plain list, with no sign of whether more exist.
 */
export const fetchBrandNewGoods = (brandId: string) =>
  answerOf(callByName('fetchBrandNewGoods', { brandId, page: 1 }), raw => read.list(raw, readNewGoods))

export const fetchStoreInfo = (query: { uid: string; shopId: string; goodsType: string }) =>
  answerOf(callByName('fetchStoreInfo', query), raw => {
    const { shopName, shopGoodsCnt, firstImg, goodsName } = read.record(raw)
    return {
      shopName: read.text(shopName),
      shopGoodsCnt: read.number(shopGoodsCnt),
      firstImg: read.text(firstImg),
      shareTitle: read.text(goodsName) || read.text(shopName),
    }
  })

export const fetchStoreCategories = (shopId: string) =>
  answerOf(callByName('fetchStoreCategories', { shopId }), readCategories)

/** Whatever the answer's code is. */
export const fetchSelfOperatedCategories = async () =>
  readCategories((await envelopeOf(callByName('fetchSelfOperatedCategories'))).data)

/**
 * Uses `rowsOf` where the brand's new goods use `answerOf`, so callers get an object with `rows`.
 * It also stays on page 1.
 */
export const fetchSelfOperatedGoods = (firstCategory: string) =>
  rowsOf(callByName('fetchSelfOperatedGoods', { page: 1, firstCategory }), readMallGoods)
