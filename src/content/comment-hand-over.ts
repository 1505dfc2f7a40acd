import { read } from '@/frame/server'
import { ownLocal, readStored, store } from '@/frame/session'
import { readComment, type CommentRecord } from './comment'

/**
 * A comment is asked for, written and shown in three places, by pages of ours and of the app.
 * They hand it on through local storage, under these keys.
 */
const keys = {
  target: 'commentInformationData',
  position: 'commentListIndex',
  written: 'reviewedData',
  edited: 'replies',
}

/** What is commented on or answered, and where the new comment will stand in the list. */
export function askForComment(target: object, position: number) {
  store(ownLocal, keys.target, target)
  store(ownLocal, keys.position, position)
}

/** What the reader comments on: a content item or another comment. */
export function commentTarget() {
  const record = readStored(ownLocal, keys.target)
  return { ...readComment(record), routeId: read.id(record.routeId) }
}

/** Leaves a new comment for the page that asked for it. */
export const leaveWritten = (comment: object) => store(ownLocal, keys.written, comment)

/** Drops a comment that an earlier page never took. */
export const forgetWritten = () => ownLocal.removeItem(keys.written)

export interface WrittenComment {
  comment: CommentRecord
  position: number
}

function take(key: string): WrittenComment | undefined {
  const comment = readStored(ownLocal, key)
  if (!comment.times) return undefined
  const position = read.number(read.json(ownLocal.getItem(keys.position)))
  Object.values(keys).forEach(done => ownLocal.removeItem(done))
  return { comment: readComment(comment), position }
}

/** The comment that the writer has left. It is there once. */
export const takeWritten = () => take(keys.written)

/** The same from the app's reply editor, which writes in threads. */
export const takeEdited = () => take(keys.edited)
