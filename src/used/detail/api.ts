/*
 * Fetches the comments on a used-car listing page by page and reads each raw row into a content
 * comment with its replies.
 */
import { readComment } from '@/content/comment'
import { callByName, read, rowsOf } from '@/frame/server'
import { readerId } from '@/frame/session'

function readReply(raw: unknown) {
  const { auther, toAuther, content } = read.record(raw)
  return { auther: read.text(auther), toAuther: read.text(toAuther), content: read.text(content) }
}

/**
 * The replies are set after the spread, so they win over a field of that name from `readComment`.
 */
const readMessage = (raw: unknown) => ({
  ...readComment(raw),
  secondReplyVOList: read.list(read.record(raw).secondReplyVOList, readReply),
})

/** A comment on a listing, with the replies to it. */
export type ListingMessage = ReturnType<typeof readMessage>

/**
 * Callers choose the listing, the page and `lastPartId`; the sorting and the page size of 20 are
 * fixed here.
 */
export const fetchCommentList = (request: { repostid: number; page: number; lastPartId: read.Id }) =>
  rowsOf(
    callByName('fetchCommentList', {
      type: 'used_car',
      autherid: readerId(),
      sort: 1,
      limit: 20,
      ...request,
    }),
    readMessage,
  )
