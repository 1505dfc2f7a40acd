import { ownLocal, readStored, store } from '@/frame/session'
import type { Thread } from '../../thread'

const key = 'historyForum'

/** Keeps the forum among those that the reader has visited, once, the time of the visit at the head of its key. */
export function rememberForum({ fid, forumname, forumimg }: Thread) {
  const forums = readStored(ownLocal, key)
  const earlier = Object.keys(forums).find(visit => forumimg && visit.includes(forumimg))
  if (earlier) delete forums[earlier]
  const visit = Date.now() + forumimg
  store(ownLocal, key, { ...forums, [visit]: { key: visit, forumname, forumid: fid, forumimg } })
}
