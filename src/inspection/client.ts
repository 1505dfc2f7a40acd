import {
  answerOf,
  CallFailure,
  httpClient,
  ifRefused,
  read,
  webOrigin,
  type Request,
  type Response,
} from '@/frame/server'
import { getUserInfo, hasLoginEnded, readStored, store } from '@/frame/session'
import { settings } from '@/frame/settings'

export const inspectionOrigin = settings.inspectionOrigin || webOrigin

/** Where the main API takes what concerns inspection orders. */
export const mainApiPath = 'transaction/dezurSecondHandCarHvTestController'

const minute = 60_000
const renewalMargin = 20 * minute
const longestLogin = minute
const notLoggedIn = 401

export const inspectionToken = () => localStorage.getItem('hvToken') ?? ''

const isLocked = () => Boolean(Number(localStorage.getItem('hvLogging')))
const unlock = () => localStorage.setItem('hvLogging', '0')

/** Another view of the app may be logging in. One that was closed meanwhile has left its lock behind. */
async function untilUnlocked() {
  const startedAt = Date.now()
  while (isLocked() && Date.now() - startedAt <= longestLogin) await new Promise(resolve => setTimeout(resolve, 500))
}

const dropToken = () => ['hvUser', 'hvToken', 'hvMobile'].forEach(key => localStorage.removeItem(key))

function dropStaleToken(mobile: string) {
  const { loginTime, expiresIn } = readStored(localStorage, 'hvUser')
  const expiresAt = read.number(loginTime) + read.number(expiresIn) * minute - renewalMargin
  const isFresh = Date.now() <= expiresAt && mobile && localStorage.getItem('hvMobile') === mobile
  if (!isFresh) dropToken()
}

const withoutToken = (msg: string, word = 'common') => new CallFailure({ code: notLoggedIn, msg }, word)

async function loginInspectionService(mobile: string) {
  localStorage.setItem('hvLogging', '1')
  // Else a reader who reloads a slow page would wait for the login that the reload has ended.
  window.addEventListener('pagehide', unlock)
  const user = await answerOf(httpClient.post(`${mainApiPath}/auth/mobile/login`, { mobile }), read.record).catch(
    (failure: CallFailure) => {
      // The reader's own login has ended: a tap on what says so leads to the next one.
      if (failure.code === notLoggedIn) throw failure
      // A login that nobody answered is a lost call, which is asked for again.
      throw withoutToken('token获取失败', failure.word)
    },
  )
  if (!user.token) throw withoutToken('token获取失败')
  store(localStorage, 'hvUser', { ...user, loginTime: Math.floor(Date.now() / 1000) * 1000 })
  localStorage.setItem('hvToken', read.text(user.token))
  localStorage.setItem('hvMobile', mobile)
}

async function obtainToken(refused?: string) {
  await untilUnlocked()
  try {
    const { uid, mobile = '' } = getUserInfo()
    dropStaleToken(mobile)
    // What the service still tells an ended login could reach whoever logs in next.
    if (!uid || hasLoginEnded()) throw withoutToken('用户未登录')
    if (!inspectionToken() || inspectionToken() === refused) await loginInspectionService(mobile)
    return inspectionToken()
  } finally {
    window.removeEventListener('pagehide', unlock)
    unlock()
  }
}

let pendingToken: Promise<string> | undefined

/** Calls at the same time share one login. A refused token goes only when there is a new one. */
const freshToken = (refused?: string) =>
  (pendingToken ??= obtainToken(refused).finally(() => (pendingToken = undefined)))

/**
 * The payload of a call with the service's token. When the service refuses the token, the call has changed nothing:
 * it is made once more after a new login. Without one the refusal stands: the main API also refuses a reader whose own
 * login has ended.
 */
export async function answerWithToken<Value>(
  call: (token: string) => Promise<Response>,
  readPayload: (payload: unknown) => Value,
  done?: number[],
) {
  const token = await freshToken()
  const answer = call(token)
  const { status, data } = await answer.catch((failed: Response) => failed)
  if (status !== notLoggedIn && data.code !== notLoggedIn) return answerOf(answer, readPayload, done)
  const newToken = await freshToken(token).catch(ifRefused(() => ''))
  return answerOf(newToken ? call(newToken) : answer, readPayload, done)
}

/** The reader's token of the app never goes to the partner. */
const inspectionClient = (request: Request, bearer: string) =>
  httpClient({
    ...request,
    url: `${inspectionOrigin}/proc-open${request.url}`,
    token: '',
    headers: { Authorization: `Bearer ${bearer}` },
    timeout: 30_000,
  })

/** The payload of a call to the service's own API, whose code of success is 200. */
export function callInspectionApi(method: 'get' | 'post' | 'put', url: string, values: Record<string, unknown> = {}) {
  const request = method === 'get' ? { method, url, params: values } : { method, url, data: values }
  return answerWithToken(
    token => inspectionClient(request, token),
    payload => payload,
    [200],
  )
}
