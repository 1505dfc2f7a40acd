/*
 * Binds a loaded vote to its page. `useVote` fetches it and leaves the choice of share data to
 * `shareOf`; both share builders here have that signature, so either can be passed in.
 */
import { withQuery } from '@/frame/address'
import type { ShareData } from '@/frame/host'
import { useDetail, usePageHead } from '@/frame/page'
import { webOrigin, type read } from '@/frame/server'
import { settings } from '@/frame/settings'
import { sitePicture } from '@/frame/ui/site-pictures'
import { fetchVote, type Vote } from './api'

/** Loads a vote and sets the page's title and share data from it. */
export function useVote(voteId: string, shareOf: (vote: Vote, voteId: string) => ShareData, voter?: () => read.Id) {
  // The voter is asked when the request is made, so a later load uses the id that holds then.
  const detail = useDetail(() => fetchVote(voteId, voter?.()))
  const vote = detail.content
  // Title and share data are functions because the vote arrives later. Until it does, neither is
  // given.
  usePageHead({
    title: () => vote.value && `${vote.value.title}!`,
    share: () => vote.value && shareOf(vote.value, voteId),
  })
  return detail
}

export const voteShare = ({ title, cover }: Vote, voteId: string): ShareData => ({
  title: `${title}投票啦！`,
  desc: ' 赶快发表一下你的观点吧！',
  image: cover,
  url: `${webOrigin}/vote-page/${encodeURIComponent(voteId)}`,
})

export const namingVotePicture = (name: string) => sitePicture(`2022/07/once-vote-page-${name}.jpg`)

export const namingVoteShare = (_: Vote, voteId: string): ShareData => ({
  title: settings.namingVoteShareTitle,
  desc: '投票赢整车及万元好礼！快来投票吧！',
  image: namingVotePicture('share'),
  url: withQuery(`${webOrigin}/zt/2022/7/once-vote-page`, { id: voteId }),
})
