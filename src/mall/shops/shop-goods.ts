import { ref } from 'vue'
import { tellRefusal, useDetail, usePagedList } from '@/frame/page'
import { noConnection } from '@/frame/server'
import { fetchMallGoods, type GoodsQuery } from '../goods/api'

/** A part of a shop's page that the rest can do without. The server's refusal is toasted. */
export const useShopPart = <Part>(fetch: () => Promise<Part>) =>
  useDetail(() => fetch().catch(failure => tellRefusal(failure, noConnection))).content

/** Once this `orderType` was chosen, `orderSort` stays 2 for every other one too. */
const turningOrder = 4

/**
 * The first 20 goods of a shop's current selection. `orderTypes` are the sort bar's items by their labels.
 * They load anew when `of` changes.
 */
export function useShopGoods(
  orderTypes: Record<string, number>,
  selection: () => Partial<GoodsQuery>,
  of: () => unknown = selection,
) {
  const sortLabels = Object.keys(orderTypes)
  const sort = ref(sortLabels[0])
  let orderSort = 1

  const goods = usePagedList(
    async () => {
      const query = { orderType: orderTypes[sort.value], orderSort, page: 1, limit: 20, ...selection() }
      return { ...(await fetchMallGoods(query)), haveNextPage: false }
    },
    { of },
  )

  function sortBy(label: string) {
    sort.value = label
    if (orderTypes[label] === turningOrder) orderSort = 2
    goods.restart()
  }

  return { goods, sortLabels, sort, sortBy }
}
