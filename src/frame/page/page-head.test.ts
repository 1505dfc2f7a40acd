/*
 * Checks what usePageHead tells the host while pages and layers open, close and return. Fake
 * timers stand in for the waits, and spies on the host's client or on AppCall record what is sent.
 * The window flags choose the platform: on Android the host is told without delay, on iOS after
 * 150 ms. Looks such as the title bar are shared by the whole document and kept in session
 * storage, so each test depends on earlier pages having given up their claims.
 */
import { setActivePinia } from 'pinia'
import { afterEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { AppCall } from '../host'
import { client } from '../host/client'
import { pageComes, pageStands } from '../start/page-change'
import { rootStore } from '../store'
import { usePageHead } from './page-head'
import { openPage } from './trial-page'

afterEach(() => void vi.restoreAllMocks())

test("what a page sets in the host is undone when it is left, and missing share data hides the last page's", async () => {
  vi.useFakeTimers()
  setActivePinia(rootStore)
  window.isClient = window.isAndroid = true
  const call = vi.spyOn(client, 'call')
  // Taking the calls out of the record means that each use lists only what was sent since the last
  // one.
  const sent = () => call.mock.calls.splice(0).map(values => values.join(' '))
  const page = openPage(() =>
    usePageHead({
      share: () => undefined,
      hostBar: false,
      statusBar: 'light',
      rightButton: { title: '规则', link: '/rules' },
      duration: 'D_10307',
    }),
  )
  vi.runAllTimers()
  expect(sent()).toEqual([
    'setHeadState false',
    'changeStatusBarColor {"type":2}',
    expect.stringMatching(/^navigationRightArea .*"showStatus":true.*规则/),
    'postDurationTack {"type":"update","eId":"D_10307"}',
    'share {"show":false}',
  ])
  await page.leave()
  await vi.runAllTimersAsync()
  // The duration closes as soon as the page is left, while the looks wait for the next page's turn
  // and so come later.
  expect(sent()).toEqual([
    'postDurationTack {"type":"close","eId":""}',
    'navigationRightArea {"showStatus":false}',
    'changeStatusBarColor {"type":1}',
    'setHeadState true',
  ])
})

test("the host's bar stays hidden while a layer closes and the next page fades in, if those hide it too", async () => {
  vi.useFakeTimers()
  setActivePinia(rootStore)
  window.isClient = window.isAndroid = true
  const setHeadState = vi.spyOn(AppCall, 'setHeadState')
  const openBare = () => openPage(() => usePageHead({ hostBar: false }))
  // Both claim a hidden bar. When the layer closes, the first page's claim is the newest again,
  // and it sends false, not true.
  const [first, layer] = [openBare(), openBare()]
  layer.close()
  await vi.runAllTimersAsync()
  pageComes()
  first.close()
  await vi.advanceTimersByTimeAsync(200)
  // This claim arrives before the put-back that the first page left pending. That one then finds
  // the newest claim already applied and sends nothing.
  const second = openBare()
  pageStands()
  await vi.runAllTimersAsync()
  expect(setHeadState).not.toHaveBeenCalledWith(true)
  second.close()
  await vi.runAllTimersAsync()
  expect(setHeadState).toHaveBeenLastCalledWith(true)
})

// The two stays lie on either side of the 150 ms wait: at 149 the timer is still pending and
// leaving drops it, at 150 it has just fired.
test.each([
  [149, []],
  [150, ['setTitle', 'share']],
])('on iOS a page that is left after %i ms has sent %j, and sends nothing later', async (stay, operations) => {
  vi.useFakeTimers()
  setActivePinia(rootStore)
  Object.assign(window, { isClient: true, isAndroid: false })
  const sent: string[] = []
  vi.spyOn(AppCall, 'setTitle').mockImplementation(() => void sent.push('setTitle'))
  vi.spyOn(AppCall, 'share').mockImplementation(() => void sent.push('share'))
  const page = openPage(() => usePageHead({ title: '提现说明' }))
  vi.advanceTimersByTime(stay)
  await page.leave()
  vi.runAllTimers()
  expect(sent).toEqual(operations)
})

test('a document that a phone shows again as it was left tells the host anew what another one has changed', async () => {
  vi.useFakeTimers()
  setActivePinia(rootStore)
  window.isClient = window.isAndroid = true
  const call = vi.spyOn(client, 'call')
  const sent = () => call.mock.calls.splice(0).map(values => values.join(' '))
  const showAgain = async (persisted = true) => {
    window.dispatchEvent(Object.assign(new Event('pageshow'), { persisted }))
    await nextTick()
    await vi.runAllTimersAsync()
    return sent()
  }
  const left = openPage(() => usePageHead({ title: '首页', hostBar: true }))
  await left.leave()
  const page = openPage(() => usePageHead({ title: '商品' }))
  await vi.runAllTimersAsync()
  sent()
  // Without persisted the document was loaded afresh, so documentReturns doesn't count up and
  // nothing is repeated.
  expect(await showAgain(false)).toEqual([])
  expect(await showAgain()).toEqual(['share {"show":false}', 'setTitle 商品'])

  // Plays the other document, which left a hidden bar and light text. No page here claims either
  // look, so both are put back: true for the bar, type 1 for the text.
  sessionStorage.setItem('hostBar', '{"value":false}')
  sessionStorage.setItem('statusBar', '{"value":"light"}')
  expect(await showAgain()).toEqual([
    'setHeadState true',
    'changeStatusBarColor {"type":1}',
    'share {"show":false}',
    'setTitle 商品',
  ])
  const layer = openPage(() => usePageHead({ hostBar: false, keepsShareButton: true }))
  await vi.runAllTimersAsync()
  sent()
  // The stored look is parsed into a new object, which never equals the layer's claim by identity,
  // so false is sent again although the value is the same.
  expect(await showAgain()).toEqual(['setHeadState false', 'share {"show":false}', 'setTitle 商品'])
  layer.close()
  page.close()
})
