/*
 * Checks how a login that arrives after a page has opened reaches its data, and that the login
 * page is asked for once. Trial pages are opened as a visitor, a session is stored, and the calls
 * and contents are compared before and after. The HTTP client and the navigation are mocked, so
 * the session is the only thing that changes. Each test starts from a forgotten session, because
 * onLogin waits only for a login that was lacking.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { httpClient } from '../server'
import { acceptSession, forgetSession, getUserInfo, storeSession } from '../session'
import { useDetail } from './detail'
import { goTo } from './go-to'
import { useLoginOnOpening } from './login-offer'
import { usePagedList } from './paged-list'
import { openPage } from './trial-page'

vi.mock('../server/http-client')
vi.mock('./go-to')

/**
 * A timer's callback runs after the promise callbacks already queued, so chains of resolved calls
 * have finished by then.
 */
const settled = () => new Promise(resolve => setTimeout(resolve))
const greeting = async () => `for ${getUserInfo().uid ?? 'visitors'}`
const reader = { uid: 1, token: 'own' }

beforeEach(() => {
  forgetSession()
  vi.clearAllMocks()
})

test("after a login in place a page loads what is the reader's own, and leaves rows where they are", async () => {
  const visible = vi.fn(async () => ({ rows: ['public'] }))
  const own = vi.fn(async () => ({ rows: getUserInfo().uid ? ['own'] : [] }))
  const { piece } = openPage(() => ({
    detail: useDetail(greeting),
    quiz: useDetail(greeting, { outlastsLogin: true }),
    visible: usePagedList(visible),
    own: usePagedList(own),
    waiting: usePagedList(own, { immediate: false }),
  }))
  await settled()
  storeSession(reader)
  await settled()
  expect([piece.detail, piece.quiz].map(({ content }) => content.value)).toEqual(['for 1', 'for visitors'])
  expect([piece.own.rows.value, piece.waiting.state.value]).toEqual([['own'], 'unstarted'])
  // This list already had a row, so the login didn't fetch it again.
  expect(visible).toHaveBeenCalledOnce()
  // A changed profile is no login.
  storeSession({ uid: 1, nickname: 'new' })
  await settled()
  // One call is the empty answer at opening, the other follows the login. The unstarted list
  // shares this mock and adds none.
  expect(own).toHaveBeenCalledTimes(2)
})

test('what the reader is shown as the visitor was is not replaced by a login', async () => {
  const { piece: detail } = openPage(() => useDetail(async () => ({ rows: new Map([['all', [1, 2]]]) })))
  await settled()
  // Each fetch builds a new Map, so the identity check below shows that an equal answer left the
  // old object in place.
  const shown = detail.content.value
  storeSession(reader)
  await settled()
  expect(detail.content.value).toBe(shown)
})

test('a cached page loads again when the reader comes back to it from the login page', async () => {
  const fetch = vi.fn(greeting)
  const { piece: detail, leave, comeBack } = openPage(() => useDetail(fetch))
  await leave()
  storeSession(reader)
  await settled()
  expect(fetch).toHaveBeenCalledOnce()
  await comeBack()
  await settled()
  expect(detail.content.value).toBe('for 1')
})

test('a page that takes over the login of its address loads once', async () => {
  vi.mocked(httpClient).mockResolvedValue({ data: { code: 0, data: { uid: 1 } }, statusText: '' })
  const fetch = vi.fn(greeting)
  // The login comes while the first load is still waiting for it. It must not count as a second
  // reason to load.
  const session = acceptSession({ uid: '1', token: 'handed' })
  const { piece: detail } = openPage(() => useDetail(() => session.then(fetch)))
  await settled()
  expect([detail.content.value, fetch.mock.calls.length]).toEqual(['for 1', 1])
})

test("whoever steps back from the login page isn't sent there again", () => {
  window.isClient = false
  // The mocked goTo leaves the history entry as it is, so the second page finds the askedForLogin
  // mark that the first one wrote.
  openPage(useLoginOnOpening).close()
  openPage(useLoginOnOpening)
  expect(goTo).toHaveBeenCalledOnce()
})
