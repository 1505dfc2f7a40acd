import { computed, ref } from 'vue'
import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'
import { AppCall, type ShareData } from '@/frame/host'
import { requireApp, useDetail, usePageHead, usePageTimers } from '@/frame/page'
import { useFrameStore } from '@/frame/store'
import { trackEvent } from '@/frame/tracking'
import { getActivityConfig, getActivityShare, type ActivityConfig } from './api'

export type TrackParams = Record<string, string | number>

interface Template<Config> {
  /** Reads the published file once. Giving nothing leaves the page empty, under the app's name. */
  read: (file: ActivityConfig, activityId: string) => Config | undefined | Promise<Config | undefined>
  /** Asked first: with false the configuration isn't loaded. */
  mayLoad?: (activityId: string) => Promise<boolean>
  /** The page event. It is posted with `activity_id`, and only when the address names a campaign. */
  event?: string
  /** The empty text gives the app's name; `undefined` sets no title. */
  title?: (config: Config) => string | undefined
  /** Share data from the configuration. Without any, the host's share button is hidden. */
  share?: (config: Config) => ShareData | undefined
  /** Share data from the campaign's share file, which is loaded beside the configuration. */
  shareFile?: (share: ShareData) => ShareData
}

export const useActivityId = () => queryText(useRoute().query.activityId)

export function useCampaignTracking() {
  const activityId = useActivityId()
  const track = (eventId: string, params: TrackParams = {}) =>
    trackEvent(eventId, { activity_id: activityId, ...params })

  /** For the `updateTrack` of a venue's blocks: in a browser every tracked tap also leads to the app. */
  function relay(eventId: string, params?: TrackParams) {
    requireApp()
    track(eventId, params)
  }

  return { track, relay }
}

/** What every campaign page starts with: its id, configuration, title, share data and tracking. */
export function useCampaign<Config>(template: Template<Config>) {
  const activityId = useActivityId()
  const { track } = useCampaignTracking()

  const showsNothing = ref(false)

  async function loadConfig() {
    if (!activityId || (template.mayLoad && !(await template.mayLoad(activityId)))) return undefined
    const loaded = await template.read(await getActivityConfig(activityId), activityId)
    showsNothing.value = !loaded
    return loaded
  }
  // Some campaigns come in another order each time.
  const detail = useDetail(loadConfig, { outlastsLogin: true })
  const config = detail.content

  const { content: sharedByFile } = useDetail(async () =>
    activityId && template.shareFile ? template.shareFile(await getActivityShare(activityId)) : undefined,
  )
  const shareData = computed(() => sharedByFile.value ?? (config.value && template.share?.(config.value)))

  usePageHead({
    title() {
      const name = showsNothing.value ? '' : config.value && template.title?.(config.value)
      return name === '' ? 'Velorn' : name
    },
    share: shareData,
    event: activityId && template.event,
    eventParams: { activity_id: activityId },
  })

  return { activityId, detail, config, shareData, track }
}

/** A share button of the page's own: hands the data over, then opens the host's share layer. One tap in 2 s counts. */
export function useShareLayer(shareData: () => ShareData | undefined, onTap?: () => unknown) {
  const store = useFrameStore()
  const timers = usePageTimers()
  let isSharing = false

  return () => {
    const data = shareData()
    if (isSharing || !data) return
    isSharing = true
    onTap?.()
    store.updateShareData(data)
    timers.after(200, () => AppCall.openShareLayer())
    timers.after(2000, () => (isSharing = false))
  }
}
