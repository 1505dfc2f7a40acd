/*
 * Runs the session functions on the page's storage, with a mocked httpClient that answers as the
 * test at hand wants. The first tests cover how the stored user, the token and the visit's copy
 * under myCache make up one reader. Later ones cover when a refused call ends a login, and when a
 * login handed over in an address is taken; both depend on what the profile call answers for a
 * token.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { callByName, envelopeOf, type Request, type Response } from '../server'
import { getUserInfo, isLoggedIn, storeSession, acceptSession } from './session'
import { heedLogin, readStored, store } from './storage'

/**
 * vi.mock is moved above the imports, so the function its factory hands out has to be hoisted too.
 */
const answerProfile = vi.hoisted(() => vi.fn<(request: Request) => Promise<Response>>())
vi.mock('../server/http-client', () => ({ httpClient: answerProfile }))

// Clears only the storage: module variables such as pagesReader and handedToken live on from test
// to test.
beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
})

test('the reader is known with what pages changed during the visit, until somebody logs in', () => {
  expect(getUserInfo()).toEqual({})
  storeSession({ uid: 1, token: 'own', followees: 4 })
  sessionStorage.setItem('myCache', JSON.stringify({ uid: 1, followees: 5 }))
  expect(getUserInfo().followees).toBe(5)
  storeSession({ uid: 2, token: 'other', followees: 0 })
  expect(getUserInfo().uid).toBe(2)
})

test("what this tab changed doesn't outlive a login in another tab", () => {
  storeSession({ uid: 1, token: 'own' })
  store(sessionStorage, 'myCache', { uid: 1, followees: 5 })
  store(localStorage, 'user', { uid: 2, token: 'other' })
  // The copy of uid 1 is still stored, but no longer matches uid 2. toEqual overlooks the
  // undefined mobile that getUserInfo adds.
  expect(getUserInfo()).toEqual({ uid: 2, token: 'other' })
})

test("a profile without a token keeps the login, and someone else's changes nothing", () => {
  storeSession({ uid: 1, token: 'own', nickname: 'old', followees: 4 })
  store(sessionStorage, 'myCache', { uid: 1, followees: 5 })
  storeSession({ uid: 1, nickname: 'new' })
  storeSession({ uid: 2, nickname: 'other' })
  // followees is 4 again, not 5, because storing the profile drops myCache.
  expect(getUserInfo()).toEqual({ uid: 1, token: 'own', nickname: 'new', followees: 4 })
  expect(localStorage.getItem('token')).toBe('own')
})

// Trimming leaves the line break inside "a\nb", which then fails as not printable. "{}" is
// printable and is excluded by name.
test.each(['', '{}', '令牌', 'a\nb'])('a stored token of %j is no login', token => {
  localStorage.setItem('token', token)
  expect(isLoggedIn()).toBe(false)
})

test('a stored list is read as a list', () => {
  store(sessionStorage, 'carId', [1, 2])
  expect(readStored(sessionStorage, 'carId')).toEqual([1, 2])
})

// Only the first row ends the login: the refusal must speak of 登录, and the profile call must be
// refused as well.
test.each([
  { refusal: '请重新登录', profile: { code: 401 }, isLoggedInAfter: false },
  { refusal: '请重新登录', profile: { code: 0, data: { uid: 1 } }, isLoggedInAfter: true },
  { refusal: '请重新登录', profile: undefined, isLoggedInAfter: true },
  { refusal: '请重新登录', profile: { code: 503, msg: '系统繁忙' }, isLoggedInAfter: true },
  { refusal: '库存不足', profile: { code: 401 }, isLoggedInAfter: true },
  { refusal: 401, profile: { code: 401 }, isLoggedInAfter: true },
])(
  'after "$refusal" the login lasts unless the profile is refused: $profile',
  async ({ refusal, profile, ...after }) => {
    storeSession({ uid: 1, token: 'own' })
    answerProfile.mockImplementation(async ({ url }) => {
      // JSON.parse returns any, which lets the numeric refusal past the string type of msg.
      const data = url.includes('fetchPersonalInfo') ? profile : JSON.parse(JSON.stringify({ code: 401, msg: refusal }))
      if (!data) throw { data: {}, statusText: 'mesnetworktimeerror' }
      return { data, statusText: '' }
    })
    await envelopeOf(callByName('buyGoods'))
    // A timer fires after the queued promise callbacks, so the listener's profile call has settled
    // by then.
    await new Promise(resolve => setTimeout(resolve))
    expect(isLoggedIn()).toBe(after.isLoggedInAfter)
    expect(localStorage.getItem('token')).toBe('own')
    // The app renews what a page has refused that was told to behave as in a browser.
    window.isClient = true
    expect(isLoggedIn()).toBe(true)
    window.isClient = false
    // The server gives the same token again, in another tab.
    localStorage.removeItem('endedToken')
    // A tab gets no storage event for its own writes, so the listener is called by hand.
    heedLogin()
    expect(isLoggedIn()).toBe(true)
  },
)

describe('a session handed over in an address', () => {
  const profileOf = (uid: number) => async (): Promise<Response> => ({
    data: { code: 0, data: { uid } },
    statusText: '',
  })
  const refusal = async (): Promise<Response> => ({ data: { code: 401, msg: '请重新登录' }, statusText: '' })
  const noAnswer = () => Promise.reject({ data: {}, statusText: 'mesnetworktimeerror' })
  // The message speaks of 登录, yet a 503 is no verdict on the token: the result must be undefined,
  // not false.
  const busy = () => Promise.reject({ data: { msg: '登录服务繁忙' }, statusText: 'mesnetworktimeerror', status: 503 })

  test("counts once its token is known to be that user's own", async () => {
    answerProfile.mockImplementation(profileOf(7))
    expect(await acceptSession({ uid: '7', token: 'handed', mobile: '13800000001' })).toBe(true)
    expect(answerProfile.mock.lastCall?.[0].token).toBe('handed')
    expect(getUserInfo()).toEqual({ uid: '7', token: 'handed', mobile: '13800000001' })
    expect(localStorage.getItem('token')).toBe('handed')
  })

  test('is refused where the app has named another reader, whose new token is still taken', async () => {
    // The app names its reader while the profile is under way, so a check made before the call
    // would let uid 7 in.
    answerProfile.mockImplementation(async ({ params }) => {
      storeSession({ uid: 1, token: 'own', mobile: '13800000001' })
      localStorage.setItem('hostReader', '1')
      return profileOf(Number(params?.uid))()
    })
    expect(await acceptSession({ uid: '7', token: 'handed' })).toBe(false)
    expect(await acceptSession({ uid: '1', token: 'renewed' })).toBe(true)
    expect(getUserInfo()).toEqual({ uid: '1', token: 'renewed', mobile: '13800000001' })
  })

  // A refused profile reads as {}, whose uid as text is "undefined", just like the handed uid of
  // the fourth row. Only the check for a missing uid turns that one down.
  test.each([
    ['without a token', { uid: '7' }, profileOf(7), false],
    ["with another user's token", { uid: '7', token: 'handed' }, profileOf(8), false],
    ['with a refused token', { uid: '7', token: 'handed' }, refusal, false],
    ['with a refused token of nobody', { uid: 'undefined', token: 'handed' }, refusal, false],
    ["that can't be confirmed", { uid: '7', token: 'handed' }, noAnswer, undefined],
    ['that a busy server leaves open', { uid: '7', token: 'handed' }, busy, undefined],
  ])('%s changes nothing', async (_, handed, answer, isAccepted) => {
    answerProfile.mockImplementation(answer)
    expect(await acceptSession(handed)).toBe(isAccepted)
    expect(isLoggedIn()).toBe(false)
    expect(getUserInfo()).toEqual({})
  })
})
