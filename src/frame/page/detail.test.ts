/*
 * Opens pages through `openPage` and checks what `useDetail`, partly beside `usePagedList`, shows,
 * asks for and tells. The fetch functions are stubs that answer at once, fail, or hand their
 * resolver to the test, which then decides the order in which answers arrive. Calls are counted to
 * tell a retry from silence. The last test adds `useSubmit`, with a variable in the place of the
 * server's state, to let silent answers and a submit cross.
 */
import { nextTick, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { CallFailure } from '../server'
import { toast } from '../ui/toast'
import { useDetail } from './detail'
import { usePagedList } from './paged-list'
import { useSubmit } from './submit'
import { openPage } from './trial-page'

vi.mock('../ui/toast')

/**
 * A timer runs only after the pending promise callbacks, so chains of answers that are already
 * resolved have ended by then.
 */
const settled = () => new Promise(resolve => setTimeout(resolve))

test.each([
  { name: 'content', fetch: async () => 'story', content: 'story', emptiness: undefined },
  {
    name: 'an answer without content',
    fetch: async () => undefined,
    content: undefined,
    emptiness: { word: 'labeldatanone' },
  },
  {
    name: 'a refusal',
    fetch: () => Promise.reject(new CallFailure({ code: 5, msg: '已删除' }, 'common')),
    content: undefined,
    emptiness: { word: 'common', tip: '已删除' },
  },
  {
    name: 'a failure outside of any call',
    // A plain string is no `CallFailure`, so `emptinessOf` gives the word of a lost connection and
    // no tip.
    fetch: () => Promise.reject('no location'),
    content: undefined,
    emptiness: { word: 'mesnetworktimeerror' },
  },
])('a detail comes to $name', async ({ fetch, content, emptiness }) => {
  const { piece: detail } = openPage(() => useDetail<string>(fetch))
  expect([detail.content.value, detail.emptiness.value]).toEqual([undefined, undefined])
  await settled()
  expect([detail.content.value, detail.emptiness.value]).toEqual([content, emptiness])
})

test('answers for an earlier id, or after the page is gone, are dropped', async () => {
  const id = ref(1)
  const waiting: ((content: string) => void)[] = []
  const fetch = () => new Promise<string>(resolve => waiting.push(resolve))
  const { piece: detail, close } = openPage(() => useDetail(fetch, { of: () => id.value }))
  id.value = 2
  // The watcher on `of` runs before the next tick, and its `load` puts the second resolver into
  // `waiting`.
  await nextTick()
  const [answerFirst, answerSecond] = waiting
  answerSecond('second')
  await settled()
  answerFirst('first')
  await settled()
  expect(detail.content.value).toBe('second')

  const dropped = detail.load()
  close()
  // Calls 0 and 1 belonged to the two ids, so index 2 is the `load` above. It had already cleared
  // the content, which a late answer must not fill.
  waiting[2]('late')
  await dropped
  expect(detail.content.value).toBeUndefined()
})

test('a refresh keeps the content on the page, also when it fails', async () => {
  const fetch = vi.fn(async () => 'unpaid')
  const { piece: detail } = openPage(() => useDetail(fetch))
  await settled()
  fetch.mockRejectedValueOnce(new CallFailure({ code: 5, msg: '系统繁忙' }, 'common'))
  await detail.refresh()
  expect([detail.content.value, detail.emptiness.value]).toEqual(['unpaid', undefined])
  expect(toast).toHaveBeenCalledWith('系统繁忙')
  fetch.mockRejectedValueOnce(new CallFailure({ code: 5, msg: '系统繁忙' }, 'common'))
  await detail.refreshSilently()
  // Still the one toast of the loud refresh: a silent one returns its failure without telling it.
  expect(toast).toHaveBeenCalledOnce()

  fetch.mockResolvedValueOnce('paid')
  const refreshed = detail.refresh()
  expect(detail.content.value).toBe('unpaid')
  await refreshed
  expect(detail.content.value).toBe('paid')
})

test('what nobody answered is asked for again at a return and once something else has come, one call at a time', async () => {
  const lost = new CallFailure({}, 'networktimeerror')
  const fetch = vi.fn<() => Promise<string>>().mockRejectedValue(lost)
  const change = vi.fn<() => Promise<string>>().mockRejectedValue(lost)
  const { piece, leave, comeBack } = openPage(() => ({
    story: useDetail(fetch),
    other: useDetail(fetch),
    created: useDetail(change, { changes: true }),
  }))
  await settled()
  // A click is no return to the page, so the count stays at one call for each of the two details.
  document.dispatchEvent(new Event('click', { bubbles: true }))
  await settled()
  expect(fetch).toHaveBeenCalledTimes(2)

  await leave()
  await comeBack()
  await settled()
  document.dispatchEvent(new Event('visibilitychange'))
  await settled()
  // Two first calls, two at the return and two when the document reports its visibility make six.
  // Each retry fails unanswered again, which leaves both details lost and ready for the next one.
  expect(fetch).toHaveBeenCalledTimes(6)

  fetch.mockResolvedValue('story')
  let answer = (_: string) => {}
  fetch.mockReturnValueOnce(new Promise(resolve => (answer = resolve)))
  const slow = piece.story.load()
  // This success tells the other lost pieces to ask again. `story` is still marked as lost, but
  // its own call is under way, so it must not start another: the count goes from 6 to 8, not 9.
  await piece.other.load()
  expect(piece.other.content.value).toBe('story')
  expect(fetch).toHaveBeenCalledTimes(8)
  answer('slow story')
  await slow
  expect(piece.story.content.value).toBe('slow story')
  expect(change).toHaveBeenCalledOnce()
})

test('a detail and a list tell what the reader asked for in vain, but no retry of their own', async () => {
  const fetch = vi.fn().mockRejectedValue(new CallFailure({}, 'networktimeerror'))
  const tell = vi.fn()
  const { piece, leave, comeBack } = openPage(
    () => [useDetail(fetch, { tell }), usePagedList(fetch, { tell })] as const,
  )
  const [detail, list] = piece
  await settled()
  expect(tell).toHaveBeenCalledTimes(2)
  await leave()
  await comeBack()
  await settled()
  await detail.refreshSilently()
  // Two first calls, two retries at the return and one silent refresh make five; only the first
  // two failures were told.
  expect([fetch.mock.calls.length, tell.mock.calls.length]).toEqual([5, 2])
  await detail.load()
  await list.loadMore()
  expect(tell).toHaveBeenCalledTimes(4)
})

test('a refusal is an answer: only a page that refreshes at a return asks again, silently', async () => {
  const fetch = vi.fn().mockRejectedValue(new CallFailure({ code: 5 }, 'common'))
  const tell = vi.fn()
  const { piece, leave, comeBack } = openPage(() => useDetail(fetch, { tell }))
  await settled()
  await leave()
  await comeBack()
  await settled()
  // The refusal counts as answered, so `isLost` stays false and the return asks nothing.
  expect(fetch).toHaveBeenCalledOnce()
  await piece.refreshSilently()
  expect([fetch.mock.calls.length, tell.mock.calls.length]).toEqual([2, 1])
})

test.each([
  { late: 'after the answer to a submit', arrivesFirst: false },
  { late: 'while a submit is still on its way', arrivesFirst: true },
])('a silent answer that comes $late does not undo it', async ({ arrivesFirst }) => {
  let onServer = 'unpaid'
  const held: (() => void)[] = []
  function ask() {
    // Read when the call starts, not when it is answered, so an answer that is held back carries
    // the state from before the submit.
    const status = onServer
    return new Promise<{ status: string }>(resolve => held.push(() => resolve({ status })))
  }
  async function answerAll() {
    // `splice(0)` empties the queue first. Calls that start because of these answers wait for the
    // next round.
    for (const answer of held.splice(0)) answer()
    await settled()
  }
  const { piece } = openPage(() => ({
    order: useDetail(ask),
    orders: usePagedList(async () => ({ rows: [await ask()], haveNextPage: false })),
    cancel: useSubmit(async (...shown: { status: string }[]) => {
      await vi.waitFor(() => expect(mayEnd).toBe(true))
      onServer = 'cancelled'
      for (const order of shown) order.status = 'cancelled'
    }),
  }))
  const { order, orders, cancel } = piece
  // The submit polls this flag, and the flag alone decides which comes first: false holds the
  // submit open until the stale answers have arrived.
  let mayEnd = !arrivesFirst
  await answerAll()
  order.refreshSilently()
  orders.renewSilently()
  const cancelled = cancel(order.content.value!, orders.rows.value[0])
  if (arrivesFirst) await answerAll()
  mayEnd = true
  await cancelled
  const shown = () => [order.content.value?.status, orders.rows.value[0].status]
  expect(shown()).toEqual(['cancelled', 'cancelled'])
  // An overtaken silent answer is not shown but asked for again, which queues a new call, so
  // rounds go on until none is left.
  while (held.length) await answerAll()
  expect(shown()).toEqual(['cancelled', 'cancelled'])
  expect(orders.state.value).toBe('ended')
})
