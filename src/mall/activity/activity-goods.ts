import { ref, watch } from 'vue'
import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'
import { onUncovered, tellRefusal, useCountdown, useDetail } from '@/frame/page'
import { fetchActivityGoods, type ActivityGoods } from './api'
import { phaseOf, type SalePhase } from './sale'

/** A start that is further away isn't waited for. */
const longestWait = 3_600_000

const soldOut = (goods: ActivityGoods) => ({
  ...goods,
  remainQuantity: 0,
  record: { ...goods.record, remainQuantity: 0 },
})

/** The goods that the address names, and the phase of their sale, which moves on while the page is open. */
export function useActivityGoods() {
  const { params, query } = useRoute()
  const goodsId = queryText(params.id)
  const activityGoodsId = queryText(query.activityGoodsId) || '1'
  const mode = queryText(query.type)
  const sharedGroup = (mode === 'shared' && queryText(query.groupId)) || undefined

  const detail = useDetail(async () => {
    const loaded = await fetchActivityGoods(goodsId, activityGoodsId, sharedGroup).catch(tellRefusal)
    return loaded && phaseOf(loaded, Date.now()) === 'ended' ? soldOut(loaded) : loaded
  })

  const phase = ref<SalePhase>('coming')
  const countdown = useCountdown(async () => {
    // The sale opens with fresh stock, and by the clock alone when that request fails.
    if (phase.value === 'coming') await detail.refresh()
    followClock()
  })

  function followClock() {
    const goods = detail.content.value
    if (!goods) return countdown.stop()
    const now = Date.now()
    phase.value = phaseOf(goods, now)
    // A phase changes one millisecond after its limit.
    const wait = (phase.value === 'coming' ? goods.startsAt : goods.endsAt) + 1 - now
    countdown.start(phase.value === 'coming' && wait > longestWait ? 0 : wait / 1000)
  }
  watch(detail.content, followClock)
  // The sale may have begun, or there may be new stock.
  onUncovered(async () => {
    await detail.refreshSilently()
    followClock()
  })

  return { goodsId, activityGoodsId, mode, detail, phase }
}
