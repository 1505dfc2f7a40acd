/*
 * Loads one lottery period and the reader's helpers, and keeps both up to date while the page is
 * open. `fetchShown` first settles which period is meant; the id it stores in `snatchId` then also
 * drives the loading of the helpers. Each newly loaded period restarts the countdown, whose end
 * closes the sign-up locally without asking the server.
 */
import { computed, ref, watch } from 'vue'
import { onUncovered, tellRefusal, useCountdown, useDetail } from '@/frame/page'
import { trackEvent } from '@/frame/tracking'
import { loadRefused } from '../calls'
import {
  fetchCurrentLotteryPeriod,
  fetchLotteryHelpers,
  fetchLotteryPeriod,
  LotteryPeriodStatus,
  type LotteryPeriod,
} from './api'
import { stateOf } from './period'

const mostHelpers = 10

const orTellWhy = <Answer>(call: Promise<Answer>) => call.catch(failure => tellRefusal(failure, loadRefused))

/** A period with the friends who helped the reader. Without an id it is the current one. */
export function useShownPeriod(askedId: string, onLoaded: (period: LotteryPeriod) => void) {
  // An address built from a missing id may carry the text "null", which counts as no id.
  const snatchId = ref(askedId === 'null' ? '' : askedId)
  const closingPicture = ref('')

  async function fetchPeriod(): Promise<LotteryPeriod> {
    // Starts from the period already on the page, so the event in `finally` still has a status to
    // report when a refresh fails. After a failed first load the status is empty.
    let shown = period.value
    try {
      return (shown = await orTellWhy(fetchLotteryPeriod(snatchId.value)))
    } finally {
      trackEvent('P_YYHD0276', { id: snatchId.value, activity_status: (shown && stateOf(shown)?.tracked) ?? '' })
    }
  }

  async function fetchShown() {
    // Once found, the id stays, so later refreshes keep to the same period. While there is none,
    // each load asks again for the current one.
    if (!snatchId.value) {
      const current = await orTellWhy(fetchCurrentLotteryPeriod())
      snatchId.value = current.id
      closingPicture.value = current.id ? '' : current.closeMessageImg
    }
    return snatchId.value ? fetchPeriod() : undefined
  }

  const { content: period, emptiness, load, refresh, refreshSilently } = useDetail(fetchShown, { optional: true })
  // It may have begun or been drawn, and the reader may have earned energy.
  onUncovered(refreshSilently)
  const friends = useDetail(async () => (snatchId.value ? orTellWhy(fetchLotteryHelpers(snatchId.value)) : undefined), {
    of: () => snatchId.value,
    optional: true,
  })
  const helpers = computed(() => friends.content.value?.slice(0, mostHelpers) ?? [])

  const countdown = useCountdown(closeSignUp)
  function closeSignUp() {
    // Only an open period changes; a reader who has joined keeps that status.
    if (period.value?.status === LotteryPeriodStatus.open) period.value.status = LotteryPeriodStatus.awaitingDraw
  }
  // Runs when the period is replaced, not when `closeSignUp` changes its status. `remainTime` is
  // divided down to seconds: 90000 starts the countdown at 90. A period whose time is already up
  // is closed before `onLoaded` sees it.
  watch(period, loaded => {
    if (!loaded) return
    countdown.start(loaded.remainTime / 1000)
    if (loaded.remainTime <= 0) closeSignUp()
    onLoaded(loaded)
  })

  return {
    snatchId,
    period,
    helpers,
    closingPicture,
    emptiness,
    secondsLeft: countdown.seconds,
    load,
    refresh: () => Promise.all([refresh(), friends.refresh()]),
  }
}
