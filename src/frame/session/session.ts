import { answerOf, callByName, ifRefused, isRefusal, onAnswer, type CallFailure } from '../server'
import { number, record, text, type Id } from '../server/read'
import {
  hasLoginEnded,
  heedLogin,
  isToken,
  markLoginEnded,
  readStored,
  startPagesOfReader,
  store,
  storedToken,
  storedUser,
} from './storage'

/** The logged-in reader. Other fields of the login answer are kept as they come. */
export interface CurrentUser {
  uid?: Id
  token?: string
  username?: string
  nickname?: string
  avatar?: string
  mobile?: string
  /** 0 not disclosed, 1 male, 2 female */
  gender?: number | string
  province?: string
  city?: string
  wechat?: string
  createDate?: string
  certifyList?: unknown[]
  followees?: number | string
  [field: string]: unknown
}

/** The reader as stored, with the follows of this visit counted; empty without a login. */
export function getUserInfo(): CurrentUser {
  const stored = storedUser()
  // Some logins store the telephone number as a number, not as text.
  const user: CurrentUser = { ...stored, mobile: text(stored.mobile) || undefined }
  const changed = readStored(sessionStorage, 'myCache')
  // Since the copy was made, the host may have changed the account, or another tab logged in as someone else.
  const isOwn = changed.uid && String(changed.uid) === String(user.uid)
  return isOwn ? { ...user, followees: number(changed.followees) } : user
}

/** Read at the moment of the action: a login in another view counts at once. */
export const isLoggedIn = () => Boolean(storedToken()) && !hasLoginEnded()

/** The reader's uid as calls send it: empty without a login. */
export const readerId = () => getUserInfo().uid ?? ''

export const isReader = (uid: unknown) => Boolean(uid) && String(uid) === String(getUserInfo().uid)

/** Stores a login, or the reader's changed profile. A profile has no token: it keeps the login, unless it is someone else's. */
export function storeSession(user: CurrentUser) {
  if (!user.token && user.uid && !isReader(user.uid)) return
  const whole = user.token ? user : { ...storedUser(), ...user, token: storedToken() }
  if (user.token) localStorage.removeItem('endedToken')
  store(localStorage, 'user', whole)
  localStorage.setItem('token', String(whole.token))
  sessionStorage.removeItem('myCache')
  heedLogin()
}

/** For where the reader's own app or mini program says that nobody is logged in. */
export function forgetSession() {
  localStorage.removeItem('user')
  localStorage.removeItem('token')
  sessionStorage.removeItem('myCache')
  startPagesOfReader()
  heedLogin()
}

export const deviceData = () => readStored(localStorage, 'deviceData')

/** The profile of the token's owner: the reader's own, unless another token is given. */
export const fetchPersonalInfo = (uid: Id, token?: string) =>
  answerOf(callByName('fetchPersonalInfo', { uid }, { token }), (payload): CurrentUser => record(payload))

/** Whether a server's message refuses for want of a login. */
export const speaksOfLogin = (message: unknown) => String(message).includes('登录')

/** For `catch`, like `ifRefused`. A server that first wants a login has told nothing: that call still rejects. */
export const ifDenied =
  <Value>(otherwise: () => Value) =>
  (failure: unknown) => {
    if (isRefusal(failure) && speaksOfLogin(failure.message)) throw failure
    return ifRefused(otherwise)(failure)
  }

/** Whether the server has refused to give a profile because it doesn't take the token. */
const isTokenRefused = (failure: CallFailure) =>
  failure.code === 401 || (isRefusal(failure) && speaksOfLogin(failure.message))

let isAsking = false

/** The app renews its reader's login. Elsewhere one that has ended counts as none, but stays stored until the next. */
onAnswer(async ({ code, msg }) => {
  if (code === 0 || !speaksOfLogin(msg) || isAsking || window.isClient || !isLoggedIn()) return
  isAsking = true
  const token = storedToken()
  await fetchPersonalInfo(readerId(), token).catch(failure => {
    if (isTokenRefused(failure)) markLoginEnded(token)
  })
  isAsking = false
})

/** Whether an address may log this user in. Where the app has named its reader, nobody else. */
export const mayTakeOver = (uid: string) =>
  isReader(uid) || !isLoggedIn() || !isReader(localStorage.getItem('hostReader'))

let handedToken = ''

/** Whether the login came in the page's own address. That page has waited for it before it loaded anything. */
export const isHandedOver = () => isLoggedIn() && storedToken() === handedToken

/**
 * Stores a login that was handed over from outside; pages call `takeOverSession`.
 * It counts only when the main API knows the token as that user's own. Gives nothing when the API couldn't tell.
 */
export async function acceptSession(handed: {
  uid?: string
  token?: string
  username?: string
  avatar?: string
  mobile?: string
}) {
  const { uid, token } = handed
  if (!uid || !token || !isToken(token)) return false
  const owner = await fetchPersonalInfo(uid, token).catch((failure): CurrentUser | undefined =>
    isTokenRefused(failure) ? {} : undefined,
  )
  if (!owner) return undefined
  // Checked last: meanwhile the app may have named its reader.
  if (!owner.uid || String(owner.uid) !== uid || !mayTakeOver(uid)) return false
  handedToken = token
  // With a new token of their own the reader keeps what else is known of them.
  storeSession({ ...(isReader(uid) && getUserInfo()), ...handed })
  startPagesOfReader()
  return true
}
