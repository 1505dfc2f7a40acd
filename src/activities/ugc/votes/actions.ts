import { withQuery } from '@/frame/address'
import { shareTracking, type ShareData } from '@/frame/host'
import { optional, requireApp, requireLogin, underMask, useSubmit } from '@/frame/page'
import { webOrigin } from '@/frame/server'
import { toast } from '@/frame/ui/toast'
import { useActivityId, useCampaignTracking, useShareLayer } from '../../campaign'
import { ugcPageEvent, useEssayOpener } from '../actions'
import { voteUgcEssay } from '../api'
import type { UgcEssay } from '../essay'
import type { SubmissionsConfig } from './config'

export interface SubmissionsProps {
  configData: SubmissionsConfig
  isOver: boolean
}

/** These actions belong to the app: in a browser they lead there. */
const inApp =
  <Values extends unknown[]>(act: (...values: Values) => unknown) =>
  (...values: Values) =>
    void (requireApp() && act(...values))

/** Opening, sharing and voting. `recount` fetches the counts after a vote; the next vote waits for it. */
export function useSubmissionActions(props: SubmissionsProps, recount: (essay: UgcEssay) => Promise<void>) {
  const activityId = useActivityId()
  const { track } = useCampaignTracking()

  function shareDataOf({ id, title, content, pictures }: UgcEssay): ShareData {
    const { share } = props.configData
    if (share.isOpen && !props.isOver) {
      const url = withQuery(`${webOrigin}/zt/2024/4/ugc-activity-share`, { activityId, essayId: id, share: 'true' })
      return {
        ...share.data,
        ...shareTracking(ugcPageEvent, 'sc_list', id),
        relation_id: 'ugc_activity',
        url,
      }
    }
    const words = title || content
    const url = `${webOrigin}/news/${encodeURIComponent(id)}?share=1`
    return { title: words || 'Velorn', desc: words, image: pictures[0] ?? '', url }
  }

  let shared: UgcEssay | undefined
  const openShareLayer = useShareLayer(() => shared && shareDataOf(shared))

  function share(essay: UgcEssay) {
    shared = essay
    openShareLayer()
  }

  function sendVote({ id }: UgcEssay) {
    track('A_YYHD0746004155', { reality_id: id })
    return voteUgcEssay({ activityId, essayId: id })
  }

  const vote = useSubmit(sendVote, {
    may({ dailyVoteFull }) {
      if (dailyVoteFull) return false
      if (!window.isClient || !props.isOver) return requireLogin({ inApp: true })
      toast('投票失败，活动已结束')
      return false
    },
    success: '投票成功',
    mask: true,
    failure: '投票失败',
    done: (_, essay) => optional(underMask(recount(essay))),
  })

  return { open: inApp(useEssayOpener()), share: inApp(share), vote }
}

/** Each day brings new votes: what another day has brought is asked for again at a return. */
export const isOfToday = (essay?: UgcEssay) => essay?.countedOn === new Date().toDateString()

/** Takes over the counts of `counted` if it is the same submission. */
export function takeVotes(essay: UgcEssay | undefined, { id, votes, dailyVoteFull }: UgcEssay) {
  if (essay && String(essay.id) === String(id)) Object.assign(essay, { votes, dailyVoteFull })
}
