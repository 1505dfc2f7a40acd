/*
 * Checks how `callInspectionApi` gets, shares, renews and locks the partner's token. One mock
 * plays two roles: called as a function it is the partner's service, and its `post` is the login
 * that gives the token. Token and lock lie in localStorage as `hvToken` and `hvLogging`, so tests
 * can plant or read them as another view would. Time is faked and moves only when a test advances
 * it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { httpClient, isUnanswered } from '@/frame/server'
import { storeSession } from '@/frame/session'
import { callInspectionApi } from './client'

// Only the client module is replaced. The rest of the server code, such as `isUnanswered`, is the
// real one and works on the mock's answers.
vi.mock('@/frame/server/http-client', () => ({ httpClient: Object.assign(vi.fn(), { post: vi.fn() }) }))

const [partner, login] = [vi.mocked(httpClient), vi.mocked(httpClient.post)]
const call = () => callInspectionApi('get', '/scheme/1')
const minute = 60_000

// `mockReset` also drops one-time answers that an earlier test left unused.
beforeEach(() => {
  vi.useFakeTimers()
  localStorage.clear()
  storeSession({ uid: 1, token: 'main', mobile: '13800000001' })
  partner.mockReset().mockResolvedValue({ data: { code: 200 }, statusText: '' })
  // `expiresIn` counts minutes, so this token lasts an hour.
  login.mockReset().mockResolvedValue({ data: { code: 0, data: { token: 'hv', expiresIn: 60 } }, statusText: '' })
})
afterEach(() => void vi.useRealTimers())

test('calls of one turn share one login and carry only the partner token', async () => {
  await Promise.all([call(), call(), call()])
  expect(login).toHaveBeenCalledOnce()
  expect(partner).toHaveBeenCalledTimes(3)
  // The reader's main token must not reach the partner: it is blanked, and the header carries the
  // partner's token instead.
  expect(partner.mock.lastCall?.[0]).toMatchObject({ token: '', headers: { Authorization: 'Bearer hv' } })
})

// Renewal is due when less than 20 of the 60 minutes remain: after 39 minutes 21 are left, after
// 41 only 19.
test.each([
  ['is kept 39 minutes later', () => vi.advanceTimersByTime(39 * minute), 1],
  ['is renewed less than 20 minutes before its end', () => vi.advanceTimersByTime(41 * minute), 2],
  ['is renewed for another account', () => storeSession({ uid: 2, token: 'other', mobile: '13800000002' }), 2],
])('a token of an hour %s', async (_, change, logins) => {
  await call()
  change()
  await call()
  expect(login).toHaveBeenCalledTimes(logins)
})

test.each([
  ['code', () => Promise.resolve({ data: { code: 401 }, statusText: '' })],
  ['status', () => Promise.reject({ data: {}, statusText: '', status: 401 })],
])('calls whose token is refused by the %s 401 share one new login, and are made once more', async (_, refuse) => {
  await call()
  // Only the token is swapped, so it still counts as unexpired and is sent until the partner
  // refuses it.
  localStorage.setItem('hvToken', 'ended')
  let seconds = 0
  partner.mockReset().mockImplementation(async ({ headers }) => {
    if (headers?.Authorization !== 'Bearer ended') return { data: { code: 200, data: 'orders' }, statusText: '' }
    // The refusals come after 0, 1 and 2 seconds. The later ones find a new token already stored
    // and must use it, not log in again.
    await new Promise(resolve => setTimeout(resolve, seconds++ * 1000))
    return refuse()
  })
  const answers = Promise.all([call(), call(), call()])
  await vi.advanceTimersByTimeAsync(3000)
  expect(await answers).toEqual(['orders', 'orders', 'orders'])
  // One login for the first call and one for the three refusals together.
  expect(login).toHaveBeenCalledTimes(2)
})

test('a call that is refused again after the new login is not repeated', async () => {
  partner.mockResolvedValue({ data: { code: 401, msg: '令牌已失效' }, statusText: '' })
  await expect(call()).rejects.toThrow('令牌已失效')
  // The first attempt and a single repeat; without that limit a lasting refusal would go round for
  // ever.
  expect(partner).toHaveBeenCalledTimes(2)
})

test('a refusal stands where no new login can mend it, and the token stays for the other calls', async () => {
  await call()
  const refusal = { data: { code: 401, msg: '请重新登录' }, statusText: '' }
  // Refuses one call only; the next gets the usual answer again.
  partner.mockResolvedValueOnce(refusal)
  login.mockResolvedValue(refusal)
  await expect(call()).rejects.toThrow('请重新登录')
  await call()
  // The failed renewal must not have removed the stored token.
  expect(partner.mock.lastCall?.[0].headers).toEqual({ Authorization: 'Bearer hv' })
})

test.each([
  ['用户未登录', () => localStorage.clear()],
  ['token获取失败', () => login.mockRejectedValue({ data: {}, statusText: '' })],
  ['token获取失败', () => login.mockResolvedValue({ data: { code: 0, data: null }, statusText: '' })],
])('%s sends nothing and frees the lock', async (message, prepare) => {
  prepare()
  await expect(call()).rejects.toThrow(message)
  expect(partner).not.toHaveBeenCalled()
  // "0" means free. A lock left at "1" would hold up the next call, as the test with the planted
  // lock shows.
  expect(localStorage.getItem('hvLogging')).toBe('0')
})

test('a login that nobody answered is asked for again, a refused one is not', async () => {
  // The status text marks a login without an answer, which callers may try again; code 1 below is
  // an answer, though a refusal.
  login.mockRejectedValueOnce({ data: {}, statusText: 'networktimeerror' })
  expect(isUnanswered(await call().catch((failure: unknown) => failure))).toBe(true)
  login.mockResolvedValueOnce({ data: { code: 1 }, statusText: '' })
  expect(isUnanswered(await call().catch((failure: unknown) => failure))).toBe(false)
})

test('a lock that another view left behind is waited for, at most a minute', async () => {
  localStorage.setItem('hvLogging', '1')
  const answer = call()
  // After 59 seconds the call still waits; at 61 it has passed the limit and logs in despite the
  // lock.
  await vi.advanceTimersByTimeAsync(minute - 1000)
  expect(login).not.toHaveBeenCalled()
  await vi.advanceTimersByTimeAsync(2000)
  await answer
  expect(localStorage.getItem('hvLogging')).toBe('0')
})

test('a view that is reloaded while it logs in leaves no lock behind', async () => {
  // The login fails only after 5 seconds, so at the first second it is still under way and holds
  // the lock.
  login.mockReturnValueOnce(new Promise((_, reject) => setTimeout(reject, 5000, { data: {}, statusText: '' })))
  const answer = call().catch(() => {})
  await vi.advanceTimersByTimeAsync(1000)
  expect(localStorage.getItem('hvLogging')).toBe('1')
  window.dispatchEvent(new Event('pagehide'))
  expect(localStorage.getItem('hvLogging')).toBe('0')
  // Lets the pending login fail within this test, so that it can't touch the storage of another.
  await vi.advanceTimersByTimeAsync(5000)
  await answer
})
