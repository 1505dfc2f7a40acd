import { onMounted, reactive } from 'vue'
import { AppCall } from '@/frame/host'
import { toast } from '@/frame/ui/toast'
import { LotteryPeriodStatus, type LotteryPeriod } from './api'

/** The two invitations into the fan group. One that the reader has silenced in the host's store becomes a toast. */
export function useFanPrompts() {
  const isShown = reactive({ joined: false, full: false })
  let silenced: { energyWx?: unknown; energyFull?: unknown } = {}
  let isToldFull = false
  onMounted(() =>
    AppCall.getStoreKey('energyStroe', flags => {
      silenced = flags
      // The period may have come before a host that got ready late.
      if (flags.energyFull) isShown.full = false
    }),
  )

  function checkPeriodFull({ userSnatchNum, status }: LotteryPeriod) {
    if (isToldFull || userSnatchNum || status !== LotteryPeriodStatus.full) return
    isToldFull = true
    if (silenced.energyFull) toast('很遗憾，来晚了，本期参与人数已满')
    else isShown.full = true
  }

  function tellJoined(byHelp: boolean) {
    if (byHelp || silenced.energyWx) toast('参与成功，祝您中大奖')
    else isShown.joined = true
  }

  return { isShown, checkPeriodFull, tellJoined }
}
