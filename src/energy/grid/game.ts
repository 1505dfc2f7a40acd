import { nextTick, ref } from 'vue'
import { useRingLight } from '@/activities/draws/ring'
import { onUncovered, requireHostLogin, underMask, useSubmit } from '@/frame/page'
import { trackEvent } from '@/frame/tracking'
import { toast } from '@/frame/ui/toast'
import { openEnergyScreen } from '../apps'
import { drawGridLottery, DrawStatus, type GridLotteryActivity } from './api'
import { energyShortage, resultOf, type PopAlertContent } from './awards'
import { networkError, useGridLottery } from './held-activity'
import { lightSteps, ringIndexOf } from './light'

const running = 1
const statusList: Record<number, string | undefined> = { '-2': '活动未开始', '-1': '活动已结束' }

function complaintAbout({ status, leftDrawCnt }: GridLotteryActivity) {
  if (status !== running) return statusList[status] ?? '活动无效'
  return leftDrawCnt === 0 && '今日抽奖次数已满 明天再来吧！'
}

const isShort = ({ useEnergyCnt, accountEnergy }: GridLotteryActivity) => useEnergyCnt > accountEnergy

/** A draw from the tap over the running light to the dialog. Until that is open, no other draw starts. */
export function useGridGame(id: string) {
  const { activity: detail, emptiness, load, refresh, refreshSilently, prizeData } = useGridLottery(id)
  const { position, run } = useRingLight()
  const alert = ref(energyShortage)
  const isAlertOpen = ref(false)
  position.value = 1

  function openAlert(content: PopAlertContent) {
    alert.value = content
    isAlertOpen.value = true
  }

  /** The state may be that from before a login, a lost answer or midnight. */
  async function renew() {
    // A login that this tap has found loads first, and the newest call counts.
    await nextTick()
    await refresh()
  }

  /** Shows the cost as spent at once, and puts it back when the draw fails. */
  async function spendAndDraw(shown: GridLotteryActivity) {
    if (complaintAbout(shown) || isShort(shown)) await underMask(renew())
    const activity = detail.value ?? shown
    const complaint = complaintAbout(activity)
    if (complaint) return void toast(complaint)
    if (isShort(activity)) return void openAlert(energyShortage)
    const { accountEnergy, leftDrawCnt } = activity
    activity.accountEnergy -= activity.useEnergyCnt
    if (leftDrawCnt > 0) activity.leftDrawCnt--
    position.value = 1
    try {
      return await drawGridLottery(id)
    } catch (failure) {
      Object.assign(activity, { accountEnergy, leftDrawCnt })
      throw failure
    }
  }

  const draw = useSubmit(spendAndDraw, {
    may: requireHostLogin,
    failure: networkError,
    async done(prize, activity) {
      if (!prize) return
      prizeData.value = prize
      const target = ringIndexOf(activity.awardList, prize.awardId)
      await run(lightSteps(target))
      // The light must not rest on a prize that wasn't won.
      if (target < 0) position.value = undefined
      await refresh()
      openAlert(resultOf(prize, (detail.value ?? activity).leftDrawCnt))
    },
  })

  const trackDraw = ({ leftDrawCnt }: GridLotteryActivity, source: string) =>
    trackEvent('A_YYHD0828004473', { id, remain_times: String(leftDrawCnt), source })

  // Back from the energy screen, the rider may have more. A draw loads the detail by itself.
  onUncovered(() => draw.busy || refreshSilently())

  function start(activity: GridLotteryActivity) {
    trackDraw(activity, '非弹框')
    draw(activity)
  }

  function earnEnergy(source: '弹框' | '非弹框') {
    trackEvent('A_YYHD0828004474', { id, source })
    openEnergyScreen()
  }

  function answerAlert(activity: GridLotteryActivity) {
    isAlertOpen.value = false
    const wasShort = prizeData.value?.status === DrawStatus.shortOfEnergy
    if (!wasShort) trackDraw(activity, '弹框')
    if (isShort(activity)) earnEnergy('弹框')
    else if (!wasShort || activity.leftDrawCnt === 0) draw(activity)
  }

  return {
    activity: detail,
    emptiness,
    load,
    position,
    alert,
    isAlertOpen,
    isDrawing: () => draw.busy,
    start,
    earnEnergy,
    answerAlert,
  }
}
