import { computed, ref } from 'vue'
import { AppCall, shareTracking, type ShareData } from '@/frame/host'
import { requireLogin, useDetail } from '@/frame/page'
import { toast } from '@/frame/ui/toast'
import type { ActivityConfig } from '../api'
import { useActivityId, useCampaign } from '../campaign'
import { ugcRules, useVenueBlocks } from '../venues/merge'
import { ugcPageEvent } from './actions'
import { getUgcEssayFlag } from './api'
import { readUgcActivity, type UgcActivity, type UgcDefaults } from './config'

const day = 86_400_000
const postKinds = { 发视频: '1', 发动态: '2' }
export type PostKind = keyof typeof postKinds

/** Tells the composer how many of vehicle labels and circles the activity binds to its posts. */
function ugcTypeOf({ hasLabels, hoopIds }: UgcActivity['posts']) {
  if (hasLabels && hoopIds.length) return 0
  return hasLabels || hoopIds.length ? 1 : 2
}

interface Template<Own> {
  defaults: UgcDefaults
  /** The members of the configuration that only this page reads. */
  readOwn: (file: ActivityConfig) => Own
  share?: ShareData
}

/** The logic of a UGC activity's page and of its venue: blocks, days left, state, and the way to the composer. */
export function useUgcActivity<Own extends object>({ defaults, readOwn, share: ownShare }: Template<Own>) {
  const activityId = useActivityId()
  const { detail, config, shareData, track } = useCampaign({
    read(file) {
      const activity = readUgcActivity(file, defaults)
      return activity && { ...activity, own: readOwn(file) }
    },
    event: ugcPageEvent,
    title: ({ title }) => title,
    share: ({ share }) =>
      share.isOpen
        ? { ...share.data, ...shareTracking(ugcPageEvent, 'sc_list', activityId), ...ownShare, url: location.href }
        : undefined,
  })

  const { blocks, now } = useVenueBlocks(() => config.value?.blocks, ugcRules)
  /** Below 0 after the end; unset until the server's time is known. */
  const daysLeft = computed(() =>
    now.value && config.value?.endsAt ? Math.floor((config.value.endsAt - now.value) / day) : undefined,
  )

  const hasConfig = () => Boolean(config.value)
  const { content: flags } = useDetail(async () => (hasConfig() ? getUgcEssayFlag(activityId) : undefined), {
    of: hasConfig,
  })
  const isOver = computed(() => flags.value?.isOver ?? false)

  const isChoosing = ref(false)

  function join() {
    if (!AppCall.isAppVersionGreatThan('1.0.0')) return void toast('参与失败，请升级至最新版本')
    if (isOver.value) return void toast('活动已结束')
    if (!requireLogin()) return
    track('A_YYHD0746004156', { tab: '立即参与' })
    isChoosing.value = true
  }

  function publish(kind: PostKind) {
    if (!config.value || !isChoosing.value) return
    const { posts } = config.value
    isChoosing.value = false
    track('A_YYHD0746004156', { tab: kind })
    AppCall.jumpToReleaseStoryUgc({
      ugcType: ugcTypeOf(posts),
      act: { actId: activityId, title: posts.activityName },
      hoopArr: posts.hoopIds.length === 1 ? posts.hoopIds : [],
      type: postKinds[kind],
    })
  }

  return { detail, config, shareData, blocks, daysLeft, flags, isOver, isChoosing, join, publish }
}
