import type { RouteLocationNormalizedLoaded } from 'vue-router'
import { isFile, queryText } from '@/frame/address'
import { answerOf, callByName, read } from '@/frame/server'
import { mayTakeOver, readerId, readStored, store } from '@/frame/session'

const key = 'minUserInfo'

/** The login that a mini program hands to the content pages in their address. Only its own actions use it. */
export function miniProgramReader() {
  const { uid = '', token = '', articleId = '' } = readStored(localStorage, key)
  return { uid: String(uid), token: String(token), articleId: String(articleId) }
}

type Address = Pick<RouteLocationNormalizedLoaded, 'path' | 'params' | 'query'>

/**
 * Keeps the login that the address hands over, or the one that an earlier page got; else forgets it.
 * Never the reader's own token: this one goes into queries.
 */
export function keepMiniProgramReader({ path, params, query }: Address) {
  const articleId = queryText(params.id)
  const earlier = miniProgramReader()
  const handed = { uid: queryText(query.uid), token: queryText(query.token) }
  // Written links keep the token of a file. A page in its place gets no login with it.
  if (handed.token && !isFile(path) && mayTakeOver(handed.uid)) store(localStorage, key, { ...handed, articleId })
  else if (query.isMiniLogin === 'true' && earlier.token) store(localStorage, key, { ...earlier, articleId })
  else localStorage.removeItem(key)
}

/** What the request for a content item tells of the visit: where it came from, and who reads. */
export function visitOf({ query }: Pick<Address, 'query'>) {
  const origin = Object.fromEntries(
    ['sourceType', 'version'].filter(name => name in query).map(name => [name, queryText(query[name])]),
  )
  const autherid = readerId()
  const { uid, token } = miniProgramReader()
  if (!uid) return { ...origin, autherid }
  return { ...origin, autherid: autherid || queryText(query.uid), uid, token }
}

/** An action of the mini program's reader on the article that it has opened. */
function act(name: string, action: object) {
  const { uid, token } = miniProgramReader()
  return answerOf(callByName(name, { ...action, autherid: uid, uid, token }), read.record)
}

export const praiseFromMiniProgram = (isLiked: boolean) =>
  act('praiseFromMiniProgram', {
    idtype: 'essay_detail',
    code: isLiked ? 'collect' : 'cancel',
    id: miniProgramReader().articleId,
  })

export const collectFromMiniProgram = (isCollected: boolean) =>
  act('collectFromMiniProgram', {
    type: 'essay_detail',
    code: isCollected ? 1 : 0,
    relatedid: miniProgramReader().articleId,
  })

/** A text that opens the article in the mini program once it is pasted there. */
export const copyMiniProgramCommand = async () =>
  read.text((await act('copyMiniProgramCommand', { essayId: miniProgramReader().articleId })).essayCommand)
