import { ref } from 'vue'
import { retryWhenBack, useLatest } from '@/frame/page'
import { CallFailure, isUnanswered } from '@/frame/server'
import { toast } from '@/frame/ui/toast'
import { fetchGridLotteryDetail, type GridLotteryActivity, type LotteryAward } from './api'

export const networkError = '网络错误，请稍后重试'

/** Kept while the program runs: the rules page shows it, and a second visit starts from it. */
export const activityDetail = ref<GridLotteryActivity>()
const prizeData = ref<LotteryAward>()
const loading = ref(true)
let heldId: string | undefined

/** The state of an activity. What was held of another one is dropped, and so are its late answers. */
export function useGridLottery(activityId: string) {
  if (heldId !== activityId) {
    heldId = activityId
    activityDetail.value = prizeData.value = undefined
    loading.value = true
  }

  const latest = useLatest()
  const isLost = ref(false)

  /** A failure is toasted and leaves the held detail. */
  async function getTurntableDetailData() {
    const loaded = await latest(fetchGridLotteryDetail(activityId).catch((failure: CallFailure) => failure))
    if (heldId !== activityId) return
    isLost.value = isUnanswered(loaded)
    if (loaded instanceof CallFailure) toast(loaded.message || networkError)
    else activityDetail.value = loaded.activityId ? loaded : undefined
    loading.value = false
  }

  retryWhenBack(() => isLost.value && getTurntableDetailData())

  return { activityDetail, prizeData, loading, isLost, getTurntableDetailData }
}
