import { onBeforeMount, ref } from 'vue'
import { optional, useCountdown, useLatest } from '@/frame/page'
import { trackEvent } from '@/frame/tracking'
import { loadRefused } from '../calls'
import {
  fetchCurrentLotteryPeriod,
  fetchLotteryHelpers,
  fetchLotteryPeriod,
  LotteryPeriodStatus,
  type LotteryHelper,
  type LotteryPeriod,
} from './api'
import { stateOf } from './period'

const mostHelpers = 10

/** A period with the friends who helped the reader. Without an id it is the current one. */
export function useShownPeriod(askedId: string, onLoaded: (period: LotteryPeriod) => void) {
  const snatchId = ref(askedId === 'null' ? '' : askedId)
  const period = ref<LotteryPeriod>()
  const helpers = ref<LotteryHelper[]>([])
  const closingPicture = ref('')
  const isLoading = ref(true)
  const countdown = useCountdown(closeSignUp)
  const latest = useLatest()

  function closeSignUp() {
    if (period.value?.status === LotteryPeriodStatus.open) period.value.status = LotteryPeriodStatus.awaitingDraw
  }

  async function loadPeriod() {
    const loaded = await latest(optional(fetchLotteryPeriod(snatchId.value), loadRefused))
    period.value = loaded ?? period.value
    trackEvent('P_YYHD0276', {
      id: snatchId.value,
      activity_status: (period.value && stateOf(period.value)?.tracked) ?? '',
    })
    if (loaded) {
      countdown.start(loaded.remainTime / 1000)
      if (loaded.remainTime <= 0) closeSignUp()
      onLoaded(loaded)
    }
    const friends = await latest(optional(fetchLotteryHelpers(snatchId.value), loadRefused))
    helpers.value = friends?.slice(0, mostHelpers) ?? helpers.value
  }

  async function start() {
    isLoading.value = true
    if (!snatchId.value) {
      const current = await latest(optional(fetchCurrentLotteryPeriod(), loadRefused))
      snatchId.value = current?.id ?? ''
      closingPicture.value = (!snatchId.value && current?.closeMessageImg) || ''
    }
    if (snatchId.value) await loadPeriod()
    isLoading.value = false
  }
  onBeforeMount(start)

  return { snatchId, period, helpers, closingPicture, isLoading, secondsLeft: countdown.seconds, loadPeriod, start }
}
