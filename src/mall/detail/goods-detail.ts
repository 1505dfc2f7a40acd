import { shallowRef, watch } from 'vue'
import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'
import { retryWhenBack, tellRefusal, useDetail, usePageHead } from '@/frame/page'
import { emptinessOf, type Emptiness } from '@/frame/page/emptiness'
import { isRefusal } from '@/frame/server'
import { toast } from '@/frame/ui/toast'
import type { GoodsDetail } from './api'

/**
 * The goods that the query's `id` names, then its variants; also the page's title and share data.
 * Refused variants are left out, but when their request fails the empty state replaces the goods.
 */
export function useGoodsDetail<Goods extends GoodsDetail, Variants>(
  fetchGoods: (id: string) => Promise<Goods | undefined>,
  fetchVariants?: (id: string, goods: Goods) => Promise<Variants>,
) {
  const id = queryText(useRoute().query.id)
  const detail = useDetail(async () => (id ? fetchGoods(id).catch(tellRefusal) : void toast('暂无商品')))
  const variants = shallowRef<Variants>()
  let lostVariants: Emptiness | undefined

  watch(detail.content, async goods => {
    try {
      variants.value = goods && (await fetchVariants?.(id, goods))
    } catch (failure) {
      if (isRefusal(failure)) return
      detail.content.value = undefined
      detail.emptiness.value = lostVariants = emptinessOf(failure)
    }
  })
  retryWhenBack(() => lostVariants && detail.emptiness.value === lostVariants && detail.load())

  usePageHead({
    title: '商品详情',
    share() {
      const goods = detail.content.value
      return goods && { image: goods.firstImg, title: goods.goodsName, desc: '正品行货，全网最低价' }
    },
  })

  return { detail, variants }
}
