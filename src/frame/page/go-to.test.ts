/*
 * Sends `goTo` to targets of each kind and checks which of four ways it takes: the router, a new
 * document, the host, or the prompt for the app. All but the router are mocked, so no case leaves
 * the test page. Two small route tables stand for the two entries.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { AppCall } from '../host'
import { openAppOrDownload } from '../open-app'
import { goBack, goTo, setEntryRouter } from './go-to'

vi.mock('../host', () => ({ AppCall: { navigate: vi.fn(), close: vi.fn() } }))
vi.mock('../open-app', () => ({ openAppOrDownload: vi.fn() }))

const page = { render: () => null }
const entries = {
  main: {
    base: '',
    routes: [
      { path: '/home', component: page },
      { path: '/posts/:id', component: page },
      { path: '/:pathMatch(.*)', redirect: '/404' },
    ],
  },
  campaign: {
    base: '/zt',
    routes: [
      { path: '/', component: page },
      { path: '/2022/vote', component: page },
    ],
  },
}
const other = {
  document: vi.spyOn(location, 'assign').mockReturnValue(),
  host: vi.mocked(AppCall.navigate),
  prompt: vi.mocked(openAppOrDownload),
}

beforeEach(() => {
  // Clears the recorded calls only; `location.assign` goes on doing nothing.
  vi.clearAllMocks()
})

test.each<{
  from?: keyof typeof entries
  isClient?: boolean
  target: string
  page?: string
  document?: string
  host?: string
  prompt?: true
}>([
  { target: '/posts/5?from=home#reply', page: '/posts/5?from=home#reply' },
  { target: `${location.origin}/posts/5`, page: '/posts/5' },
  { target: '/zt/2022/vote?id=1', document: '/zt/2022/vote?id=1' },
  { target: 'https://shop.host/a', document: 'https://shop.host/a' },
  { target: 'norvala://home', document: 'norvala://home' },
  { target: 'javascript:alert(1)' },
  { target: '/static/rules.pdf?v=2', document: '/static/rules.pdf?v=2' },
  { target: '/only-in-the-app?id=1', prompt: true },
  { target: '/only-in-the-app?id=1', isClient: true, host: '/only-in-the-app?id=1' },
  { from: 'campaign', target: '/zt/2022/vote?id=1', page: '/2022/vote?id=1' },
  { from: 'campaign', target: '/zt?activityId=1', page: '/?activityId=1' },
  { from: 'campaign', target: '/posts/5', document: '/posts/5' },
])('the way to $target, from $from', async ({ from = 'main', isClient = false, target, ...expected }) => {
  window.isClient = isClient
  const { base, routes } = entries[from]
  // The history's base is how `goTo` knows the entry: with `/zt` it cuts the prefix off, so
  // `/zt?activityId=1` is pushed as `/?activityId=1`.
  const router = createRouter({ history: createMemoryHistory(base), routes })
  const pushed = vi.spyOn(router, 'push')
  setEntryRouter(router)
  await goTo(target)
  expect({
    page: pushed.mock.lastCall?.[0],
    document: other.document.mock.lastCall?.[0],
    host: other.host.mock.lastCall?.[0].jumpUrl?.replace(location.origin, ''),
    prompt: other.prompt.mock.calls.length > 0 || undefined,
  }).toEqual({ page: undefined, document: undefined, host: undefined, prompt: undefined, ...expected })
})

test("leaving the first page of the app's view closes the view", () => {
  window.isClient = true
  // Not awaited: the host is asked at once, while the promise ends only a second later.
  goBack()
  expect(AppCall.close).toHaveBeenCalledOnce()
})
