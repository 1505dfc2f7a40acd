/*
 * Gathers the ways out of a lottery period's page, together with the tracking events that go with
 * them. The period id is read from the passed ref at the moment of a tap, so a page may resolve
 * its id after the links are made. Actions wrapped in `unlessShared` give way to the open-app
 * prompt on a shared page outside the app; past periods and invitations stay usable there.
 */
import type { Ref } from 'vue'
import { skipDetail } from '@/content/open-content'
import { withQuery } from '@/frame/address'
import { AppCall } from '@/frame/host'
import { goTo, openInNewView, requireLogin } from '@/frame/page'
import { settings } from '@/frame/settings'
import { trackEvent } from '@/frame/tracking'
import { hostApp, openInOtherApp } from '../apps'
import { useShareMode } from '../share-mode'
import type { LotteryPeriod } from './api'
import { listsParticipants } from './period'

/**
 * Falls back to `skipDetail` both when `isvelornweb` is unset and when `openInOtherApp` gives a
 * falsy answer.
 */
function openVehicle(id: LotteryPeriod['jumpId']) {
  if (!(window.isvelornweb && openInOtherApp(`/garage/detail/${id}`))) skipDetail({ type: 'car_detail', id })
}

/** By `jumpType`. */
const prizeTargets: Record<number, { word: string; open?: (id: LotteryPeriod['jumpId']) => void } | undefined> = {
  2: { word: '商品', open: id => openInNewView(withQuery('/mall/zyDetail', { id })) },
  3: { word: '机器人', open: openVehicle },
  4: { word: '京东卡' },
}
const prizeEvents = { picture: 'A_YYHD0276004428', vehicleRow: 'A_YYHD0276004431' }

/** Where the period page leads. */
export function useLotteryLinks(snatchId: Ref<string>) {
  const { unlessShared } = useShareMode()
  const goToPeriodPage = (path: string) => goTo(withQuery(path, { snatchId: snatchId.value }))

  // The wrapper covers the tracking too, so a tap on a shared preview sends no prize event. A
  // `jumpType` without an entry is still tracked, with an empty `reality_type`, and opens nothing;
  // type 4 is tracked by its word but has no `open` either.
  const openPrize = unlessShared(({ jumpId, jumpType }: LotteryPeriod, from: keyof typeof prizeEvents) => {
    const target = prizeTargets[jumpType]
    trackEvent(prizeEvents[from], { id: snatchId.value, reality_id: jumpId, reality_type: target?.word ?? '' })
    target?.open?.(jumpId)
  })

  return {
    // Checked outside the wrapper: a period without a `jumpId` brings up no open-app prompt
    // either.
    openPrizeTarget: (period: LotteryPeriod, from: keyof typeof prizeEvents) =>
      period.jumpId && openPrize(period, from),
    openParticipants: unlessShared(() => listsParticipants(snatchId.value) && goToPeriodPage('/energy-lottery-user')),
    openRules: unlessShared(() => goTo('/energy-lottery-rules')),
    openPastPeriods() {
      // Only the app asks for a login here, and it does so before the event, so a refused tap
      // isn't tracked.
      if (window.isClient && !requireLogin()) return
      trackEvent('A_50276004361')
      openInNewView(`${hostApp().webOrigin}/energy-lottery-list`)
    },
    openSportsLottery: unlessShared(() => {
      const address = `${settings.sportsLotteryMobileSite}/mkjplw/`
      if (!window.isClient) return goTo(address)
      AppCall.open(address)
      AppCall.setHeadState(false)
    }),
    openFanCircle: unlessShared(() => {
      const { mobileSite, fanCircleId } = hostApp()
      trackEvent('A_YYHD0276004430', { hoop_id: fanCircleId, id: snatchId.value })
      openInNewView(`${mobileSite}/circle-preview/${fanCircleId}`)
    }),
    openInvitation() {
      trackEvent('A_YYHD0276004581', { id: snatchId.value })
      goToPeriodPage('/energy-lottery-invite-record')
    },
  }
}
export type LotteryLinks = ReturnType<typeof useLotteryLinks>
