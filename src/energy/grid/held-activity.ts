import { onBeforeMount, ref, watch } from 'vue'
import { useDetail } from '@/frame/page'
import { toast } from '@/frame/ui/toast'
import { fetchGridLotteryDetail, type GridLotteryActivity, type LotteryAward } from './api'

export const networkError = '网络错误，请稍后重试'

/** Kept while the program runs: the rules page shows it, and a second visit starts from it. */
export const activityDetail = ref<GridLotteryActivity>()
const prizeData = ref<LotteryAward>()
let heldId: string | undefined

/** The state of an activity. What was held of another one is dropped. */
export function useGridLottery(activityId: string) {
  if (heldId !== activityId) activityDetail.value = prizeData.value = undefined
  heldId = activityId

  async function fetchDetail() {
    const loaded = await fetchGridLotteryDetail(activityId)
    return loaded.activityId ? loaded : undefined
  }

  const { content, emptiness, load, refresh, refreshSilently } = useDetail(fetchDetail, {
    tell: ({ message }) => toast(message || networkError),
  })
  // By now the call is on its way.
  onBeforeMount(() => (content.value = activityDetail.value))
  watch(content, loaded => (activityDetail.value = loaded))

  return { activity: content, emptiness, load, refresh, refreshSilently, prizeData }
}
