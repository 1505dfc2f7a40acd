/*
 * Searches the mall's goods by brand, store, category, depot and channel, sorts what is left and
 * returns the requested page. One store skips the search.
 */
import { page, type Area, type Call } from '../../call.ts'
import { mallGoods, type CatalogueGoods } from '../../data/mall-goods.ts'

/**
 * A channel stands for two source types. An unlisted channel filters nothing.
 */
const channels: Record<string, number[] | undefined> = { 1: [0, 1], 2: [2, 3] }

type SortKeys = Record<string, ((goods: CatalogueGoods) => number) | undefined>

/** What `orderType` means differs between a brand's shop and a store. */
const brandSorts: SortKeys = {
  8: goods => -goods.sellCount,
  3: goods => goods.discountsPrice,
  4: goods => -goods.couponAmount,
}
/**
 * Sorting is ascending, so a minus puts the largest first. Type 3 means lowest price for a brand
 * but most sold here.
 */
const storeSorts: SortKeys = {
  2: goods => -goods.remitAmount,
  3: goods => -goods.sellCount,
  4: goods => goods.discountsPrice,
}

function search({ query }: Call) {
  // An absent or empty parameter lets all goods through.
  const fits = (name: string, ...values: unknown[]) => !query[name] || values.includes(Number(query[name]))
  // An unknown type gives equal keys, which keeps the catalogue's order.
  const keyOf = (query.shopId ? storeSorts : brandSorts)[query.orderType] ?? (() => 0)
  return mallGoods
    .filter(goods => fits('brandId', goods.brandId) && fits('brandIdsStr', goods.brandId))
    .filter(goods => fits('shopId', goods.shopId) && fits('firstCategory', goods.categoryId))
    .filter(goods => fits('choopseProductDepotIds', ...goods.depotIds))
    .filter(goods => channels[query.channel]?.includes(goods.sourceType) ?? true)
    .sort((one, other) => keyOf(one) - keyOf(other))
}

/** For the bench: this store answers with 500 goods, whatever the limit. */
const hugeStore = '899'

export const calls: Area = {
  'GET web/fetchMallGoods': call =>
    call.query.shopId === hugeStore ? [...mallGoods, ...mallGoods].slice(0, 500) : page(search(call), call),
}
