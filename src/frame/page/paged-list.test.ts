/*
 * Checks the paged list from its first request to its end, with servers faked by functions that
 * answer from a script, from a counter or on demand. Most tests call the list's functions directly
 * and compare the rows, the state and the page numbers and cursors that were asked. The later ones
 * mount the PagedList component too, because tabs, scrolling and the return to a page reach the
 * list through it. Tests on real timers let `settled` pass before they look, since answers arrive
 * asynchronously.
 */
import { createApp, h, nextTick, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { CallFailure, type Rows } from '../server'
import { setupApp } from '../start/setup-app'
import { usePagedList, type PageRequest } from './paged-list'
import PagedList from './PagedList.vue'
import { useTabbedLists } from './tabbed-lists'
import { openPage } from './trial-page'

const full: Rows<number> = { rows: [1, 2] }
/**
 * The second argument comes back as the word of the emptiness. With no msg in the first one, the
 * tip is empty.
 */
const offline = new CallFailure({}, 'mesnetworktimeerror')
const refused = new CallFailure({ code: 5, msg: '暂未开放' }, 'common')

/** Answers one request after the other; the last answer again and again. */
const answering = (...answers: (Rows<number> | CallFailure)[]) =>
  vi.fn(async (_: PageRequest): Promise<Rows<number>> => {
    // The last answer stays in the array, so calls beyond the script repeat it instead of running
    // dry.
    const answer = answers.length > 1 ? answers.shift() : answers[0]
    if (!answer || answer instanceof CallFailure) throw answer
    return answer
  })

/**
 * A real timer fires after the promise callbacks already queued, so answers that are ready have
 * been taken by then.
 */
const settled = () => new Promise(resolve => setTimeout(resolve))

// Without `size` it defaults to 1, so [1, 2] counts as full and the first case needs a third,
// empty page to end: 3 requests, 4 rows. With size 2, the one row [3] ends the list on page 2,
// unless later pages may be short.
test.each([
  { name: 'an empty page', answers: [full, full, { rows: [] }], asked: 3, rows: 4 },
  { name: 'a short page', size: 2, answers: [full, { rows: [3] }], asked: 2, rows: 3 },
  {
    name: 'a short later page only where the servers filter',
    size: 2,
    laterPagesMayBeShort: true,
    answers: [full, { rows: [3] }, { rows: [] }],
    asked: 3,
    rows: 3,
  },
  {
    name: "the server's word, though the page is full",
    answers: [{ ...full, haveNextPage: false }],
    asked: 1,
    rows: 2,
  },
  {
    name: 'an empty page, though the server promises more',
    answers: [{ rows: [], haveNextPage: true }],
    asked: 1,
    rows: 0,
  },
])('a list ends with $name', async ({ answers, asked, rows, ...options }) => {
  const fetch = answering(...answers)
  const { piece: list } = openPage(() => usePagedList(fetch, options))
  await settled()
  while (list.state.value === 'idle') await list.loadMore()
  // One pull beyond the end: it must ask nothing, or the count below would exceed `asked`.
  await list.loadMore()
  expect(fetch).toHaveBeenCalledTimes(asked)
  expect(fetch.mock.lastCall?.[0].page).toBe(asked)
  expect(list.rows.value).toHaveLength(rows)
})

test('a failed page is asked again by the next pull, not by itself', async () => {
  const fetch = answering(full, offline, full)
  const { piece: list } = openPage(() => usePagedList(fetch, { cursorOf: row => row * 10 }))
  await settled()
  await list.loadMore()
  expect(list.state.value).toBe('failed')
  expect(list.emptiness.value).toBeUndefined()
  await list.loadMore()
  // The cursor is the last row times ten, 2 * 10 = 20. The failed request is kept as the next one,
  // so page 2 is repeated with the same cursor rather than skipped.
  expect(fetch.mock.calls.map(([request]) => request)).toEqual([
    { page: 1, cursor: undefined },
    { page: 2, cursor: 20 },
    { page: 2, cursor: 20 },
  ])
})

test.each([
  { name: 'no row', answer: { rows: [] }, emptiness: { word: 'searchnone' } },
  { name: 'a refusal', answer: refused, emptiness: { word: 'common', tip: '暂未开放' } },
  { name: 'no answer', answer: offline, emptiness: { word: 'mesnetworktimeerror', tip: '' } },
])('a list without rows tells why: $name', async ({ answer, emptiness }) => {
  const { piece: list } = openPage(() => usePagedList(answering(answer), { empty: 'searchnone' }))
  // Still loading here, and an empty list must not claim to have no rows before an answer has
  // come.
  expect(list.emptiness.value).toBeUndefined()
  await settled()
  expect(list.emptiness.value).toEqual(emptiness)
})

test('another filter starts anew: one request at a time, and late pages of the old one are dropped', async () => {
  const filter = ref('a')
  // Resolvers by filter and page, such as 'a1', let the test answer requests in whatever order it
  // likes.
  const waiting: Record<string, (answer: Rows<string>) => void> = {}
  const fetch = vi.fn(
    ({ page }: PageRequest) => new Promise<Rows<string>>(resolve => (waiting[filter.value + page] = resolve)),
  )
  const { piece: list } = openPage(() => usePagedList(fetch, { of: () => filter.value }))
  // Ignored, as page 1 is still loading. Otherwise the count at the end would be more than a1, a2
  // and b1.
  list.loadMore()
  waiting.a1({ rows: ['a'], tip: '仅显示上海' })
  await settled()
  list.loadMore()

  filter.value = 'b'
  await nextTick()
  waiting.b1({ rows: ['b'] })
  // Page 2 of the old filter arrives after the restart. It is no longer the newest call, so its
  // row is dropped; the old tip was already cleared by the restart.
  waiting.a2({ rows: ['late'] })
  await settled()
  expect(list.rows.value).toEqual(['b'])
  expect(list.tip.value).toBe('')
  expect(fetch).toHaveBeenCalledTimes(3)
})

test('a list that waits for its restart ignores scrolling', async () => {
  const fetch = answering(full)
  // The state is still 'unstarted', and loadMore acts on 'idle' and 'failed' alone.
  await openPage(() => usePagedList(fetch, { immediate: false })).piece.loadMore()
  expect(fetch).not.toHaveBeenCalled()
})

test('a refresh replaces the rows only when it succeeds, and a removed row keeps the cursor', async () => {
  const fetch = answering(full, offline, { rows: [3] }, { rows: [9] })
  const { piece: list } = openPage(() => usePagedList(fetch, { cursorOf: row => row }))
  await settled()
  // This one fails: rows [1, 2] stay, the state returns to 'idle' and the next request is still
  // page 2 with cursor 2.
  await list.refresh()
  // With cursorOf, a removal leaves the next request alone. The cursor therefore stays 2, although
  // the last row shown is now 1.
  list.remove(row => row === 2)
  await list.loadMore()
  expect(fetch).toHaveBeenLastCalledWith({ page: 2, cursor: 2 })
  // Not awaited yet, so that the old rows can be seen while the new first page is on its way.
  const refreshed = list.refresh()
  expect(list.rows.value).toEqual([1, 3])
  await refreshed
  expect(list.rows.value).toEqual([9])
})

test('a renewed list is as long as before, and goes on after its last row', async () => {
  // Each page holds the two numbers after its cursor, so a wrong cursor would show as a gap or a
  // repeat.
  const fetch = vi.fn(async ({ cursor = 0 }: PageRequest) => ({ rows: [Number(cursor) + 1, Number(cursor) + 2] }))
  const { piece: list } = openPage(() => usePagedList(fetch, { cursorOf: row => row }))
  await settled()
  await list.loadMore()
  fetch.mockClear()
  // Four rows are wanted: page 1 brings two, page 2 the other two, and page 3 with cursor 4 is
  // next. loadMore then adds 5 and 6.
  await list.renew()
  await list.loadMore()
  expect(list.rows.value).toEqual([1, 2, 3, 4, 5, 6])
  expect(fetch.mock.calls.map(([{ page }]) => page)).toEqual([1, 2, 3])
})

test('two renewals that fail together leave a list at its end', async () => {
  const { piece: list } = openPage(() => usePagedList(answering({ rows: [1] }, offline), { size: 2 }))
  await settled()
  // The second renewal starts while the state is 'loading'. Were that remembered as the state to
  // go back to, the failure would leave the list loading for good; 'ended' from before the first
  // one is kept instead.
  await Promise.all([list.renew(), list.renew()])
  expect(list.state.value).toBe('ended')
})

test('no row is skipped after others were deleted, also with a page on its way or lost', async () => {
  let orders = Array.from({ length: 9 }, (_, index) => index)
  let isOffline = false
  const { piece: list } = openPage(() =>
    usePagedList(
      async ({ page }) => {
        // Cut by position and before the wait, so a deletion shifts later pages but doesn't touch
        // an answer already on its way.
        const rows = orders.slice(page * 3 - 3, page * 3)
        await settled()
        if (isOffline) throw offline
        return { rows }
      },
      { size: 3 },
    ),
  )
  function deleteOrders(...gone: number[]) {
    orders = orders.filter(order => !gone.includes(order))
    list.remove(order => gone.includes(order))
  }
  await vi.waitFor(() => expect(list.rows.value).toEqual([0, 1, 2]))
  deleteOrders(0, 1, 2)
  // The rows are gone but the state is 'idle', so more may come and the list must not call itself
  // empty.
  expect(list.emptiness.value).toBeUndefined()
  await list.loadMore()
  expect(list.rows.value).toEqual([3, 4, 5])

  // Without a cursor the next request goes back to page 1, as all positions have moved. Asking for
  // page 2 now would skip 6.
  deleteOrders(4)
  isOffline = true
  await list.loadMore()
  expect(list.rows.value).toEqual([3, 5])
  expect(list.state.value).toBe('failed')
  isOffline = false
  // Wants one row more than the two shown. Page 1 of [3, 5, 6, 7, 8] gives three, which is enough,
  // and replaces the rows.
  await list.loadMore()
  expect(list.rows.value).toEqual([3, 5, 6])

  list.loadMore()
  // Page 2 is on its way, so the removal starts a renewal that overtakes it. Page 1 of [5, 6, 7,
  // 8] is then [5, 6, 7], and 8 is left for the next pull.
  deleteOrders(3)
  await vi.waitFor(() => expect(list.rows.value).toEqual([5, 6, 7]))
  await list.loadMore()
  expect(list.rows.value).toEqual([5, 6, 7, 8])
})

test('each tab shows its own rows, loaded on its first view and again after a refresh', async () => {
  const tab = ref('a')
  const fetch = vi.fn(async (name: string) => ({ rows: [name], haveNextPage: false }))
  const { piece: lists } = openPage(() => useTabbedLists(() => tab.value, fetch))
  const root = document.createElement('div')
  createApp(() =>
    h(PagedList<string>, { of: lists.shown.value }, { default: ({ rows }: Rows<string>) => h('b', rows.join()) }),
  )
    .use(setupApp)
    .mount(root)
  async function show(name: string) {
    tab.value = name
    await settled()
    expect(root.querySelector('b')?.textContent).toBe(name)
  }
  // Walks the letters a, b, a. The second view of a must show its rows without another request.
  for (const name of 'aba') await show(name)
  await lists.refresh()
  await show('b')
  // The first two requests are the first views, the third is the refresh of the shown tab a, and
  // the last is b loading anew when it is next viewed.
  expect(fetch.mock.calls.map(([name]) => name)).toEqual(['a', 'b', 'a', 'b'])
  // A page that changes the tab and refreshes in one go.
  await Promise.all([show('a'), lists.refresh()])
})

test('a list that came too short while its page was out of sight goes on at the return', async () => {
  // An empty box at first, as for an element out of sight; the real position is given just before
  // the return.
  const endBox = vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect())
  const fetch = answering(full, { rows: [] })
  // The list belongs to another page that stays open, so its first rows still arrive while the
  // page showing them is left.
  const { piece: list } = openPage(() => usePagedList(fetch))
  const page = openPage(
    () => {},
    () => h(PagedList<number>, { of: list }),
  )
  await page.leave()
  await settled()
  endBox.mockReturnValue(new DOMRect(0, 100, 375, 44))
  await page.comeBack()
  expect(fetch).toHaveBeenCalledTimes(2)
  endBox.mockRestore()
})

test('a failed page is asked once for each scroll', async () => {
  vi.useFakeTimers()
  const nearScreen = vi.spyOn(Element.prototype, 'getBoundingClientRect').mockReturnValue(new DOMRect(0, 100, 375, 44))
  const fetch = answering(full, offline)
  const { piece: list } = openPage(() => usePagedList(fetch))
  createApp(() => h(PagedList<number>, { of: list }))
    .use(setupApp)
    .mount(document.createElement('div'))
  async function scrollAfterPause() {
    await vi.advanceTimersByTimeAsync(1000)
    // Fifteen events 50 ms apart stand for one scroll of 750 ms. The failure comes back in the
    // midst of it, and the remaining events must not ask again.
    for (let frame = 0; frame < 15; frame++) {
      window.dispatchEvent(new Event('scroll'))
      await vi.advanceTimersByTimeAsync(50)
    }
  }
  await scrollAfterPause()
  await scrollAfterPause()
  // Page 2 is asked once because the end is near the screen, then once more for each of the two
  // scrolls.
  expect(fetch.mock.calls.map(([{ page }]) => page)).toEqual([1, 2, 2, 2])
  nearScreen.mockRestore()
  vi.useRealTimers()
})
