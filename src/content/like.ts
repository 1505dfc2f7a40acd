import { likeItem } from './api'

export interface LikedRecord {
  /** 1 when the reader likes it */
  praise?: number
  praisecnt?: number
  praiseCounts?: number
}

/** Likes an item or takes the like back, and counts that in its record, so that the whole page sees it. Gives the new state. */
export async function toggleLike(record: LikedRecord, item: Parameters<typeof likeItem>[0]) {
  const isLiked = record.praise !== 1
  await likeItem(item, isLiked)
  for (const counter of ['praise', 'praisecnt', 'praiseCounts'] as const) record[counter] = (record[counter] ?? 0) + (isLiked ? 1 : -1)
  return isLiked
}
