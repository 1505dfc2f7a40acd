import { ref, watch } from 'vue'
import { useRoute, type RouteLocationNormalizedLoaded } from 'vue-router'
import { getUserInfo } from '@/frame/session'
import { postReply, postThreadReply } from './api'
import { answerTitle } from './comment'
import { commentTarget, forgetWritten, leaveWritten, takeWritten, type WrittenComment } from './comment-hand-over'
import { shownItem } from './shown-item'

/**
 * The hash asks for the writer with a word: the page's own for a comment on its item, followed by "$review"
 * for an answer to a comment, or "circle" for a moment among others.
 */
const wordOf = (hash: string) => hash.slice(1).split('#')[0]

function asksForWriter({ hash, path }: RouteLocationNormalizedLoaded) {
  const word = wordOf(hash)
  // On a vehicle model itself riders comment in the app's editor.
  const isOwn = word === path.split('/')[1] && word !== 'vehicle-details'
  return isOwn || word === 'circle' || word.indexOf('review') > 0
}

/**
 * For pages whose readers comment. While the address asks for it, show `<CCommentDetail>` in place of the
 * page's content; `show` gets the comment once it is written. `ownHash` is a further hash that asks for it.
 */
export function useCommentWriter(show: (written: WrittenComment) => void, ownHash?: RegExp) {
  const route = useRoute()
  const { path } = route
  const isAsked = () => asksForWriter(route) || Boolean(ownHash?.test(route.hash))
  const isWriting = ref(isAsked())

  watch(
    () => route.fullPath,
    () => {
      if (route.path === path) isWriting.value = isAsked()
    },
  )
  if (isWriting.value) forgetWritten()
  watch(isWriting, () => {
    if (isWriting.value) return forgetWritten()
    const written = takeWritten()
    if (written) show(written)
  })
  return isWriting
}

/** What the server files a comment under, by the word. */
const types: [word: RegExp, type: string][] = [
  [/^video(\$review)?$/, 'video_detail'],
  [/circle|details-article|route|video-tx|^viewpoint(\$review)?$/, 'essay_detail'],
  [/vehicle-details/, 'car_detail'],
  [/news/, 'news_detail'],
]
/** The words whose comments name the item they belong to. */
const namesItem =
  /^(video|viewpoint|circle|vehicle-details|news|route|details-article|circle-article)(\$review)?$|^(circle-details|video-tx)\$review$/

function typeOf(word: string) {
  const type = types.find(([pattern]) => pattern.test(word))?.[1] ?? ''
  return type === 'news_detail' && location.href.includes('type=info') ? 'info_detail' : type
}

const numeric = (id = '') => (/^\d+$/.test(id) ? id : '')

/** The item that the page shows, else the one of the page before. */
const itemOf = (route: RouteLocationNormalizedLoaded) =>
  numeric(shownItem(route).id) || numeric(localStorage.getItem('returnPage')?.split(/[?#]/)[0].split('/')[2])

/** Posts what the reader wrote to where the address and the hand-over say, and leaves it for the page to show. */
export async function postWritten(content: string, route: RouteLocationNormalizedLoaded) {
  const word = wordOf(route.hash)
  const isAnswer = word.includes('review')
  const target = commentTarget()
  const item = word === 'circle' ? '' : itemOf(route)

  if (/^posts(\$review)?$/.test(word)) {
    const realityid = isAnswer ? target.pid || target.routeId : ''
    await postThreadReply({ content, tid: item || target.tid || target.id, fid: target.fid, realityid })
  } else {
    const realityid = isAnswer ? target.pid || target.id : ''
    const leg = route.name === 'routeshare' && (sessionStorage.getItem('routeId') || realityid)
    await postReply({
      content,
      type: typeOf(word),
      repostid: leg || (namesItem.test(word) ? item || target.id || target.routeId : ''),
      realityid,
    })
  }

  const { uid, username, nickname, avatar } = getUserInfo()
  leaveWritten({
    message: content,
    author: username || nickname || '',
    times: '刚刚',
    autherimg: avatar ?? '',
    oldauther: target.auther,
    autherid: uid ?? '',
    ...(isAnswer ? { title: answerTitle(target) } : { comment: true }),
  })
}
