import { getUserInfo, isReader } from '@/frame/session'
import { likeItem } from './api'
import { readLiker, type Liker } from './author'

export interface LikedRecord {
  /** 1 when the reader likes it */
  praise?: number
  praisecnt?: number
  praiseCounts?: number
  /** The latest first */
  authers?: Liker[]
}

/** The reader stands first among those who like an item. */
function withReader(likers: Liker[], isLiked: boolean) {
  const { uid, nickname, avatar, gender } = getUserInfo()
  const others = likers.filter(({ autherid }) => !isReader(autherid))
  return isLiked ? [readLiker({ autherid: uid, auther: nickname, autherimg: avatar, gender }), ...others] : others
}

/** Likes an item or takes the like back, and counts that in its record, so that the whole page sees it. Gives the new state. */
export async function toggleLike(
  record: LikedRecord,
  item: Parameters<typeof likeItem>[0],
  service?: Parameters<typeof likeItem>[2],
) {
  const isLiked = record.praise !== 1
  await likeItem(item, isLiked, service)
  record.praise = isLiked ? 1 : 0
  for (const counter of ['praisecnt', 'praiseCounts'] as const) {
    record[counter] = Math.max(0, (record[counter] ?? 0) + (isLiked ? 1 : -1))
  }
  if (record.authers) record.authers = withReader(record.authers, isLiked)
  return isLiked
}
