/*
 * Drives pages through being left, revisited and closed, and checks what they opened is ended with
 * each visit. openPage runs a composable inside a page and hands back its result as `piece`, next
 * to the calls that move the page. The tests cover bare whilePageOpen first, then the timers,
 * scroll lock, host answer and visit marks. Fake timers are set before each test, so delays pass
 * when a test advances the clock.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { h, nextTick, ref } from 'vue'
import { useHostAnswer } from './host-answer'
import { useVisit, whilePageOpen } from './page-life'
import { lockScroll, unlockScroll, useScrollLock } from './scroll-lock'
import { usePageTimers } from './timers'
import { openPage } from './trial-page'

beforeEach(() => {
  vi.useFakeTimers()
})

test('what a page opens is closed once for each visit, also when the cached page is dropped', async () => {
  const events: string[] = []
  const page = openPage(() =>
    whilePageOpen(() => {
      events.push('open')
      return () => events.push('close')
    }),
  )
  await page.leave()
  await page.comeBack()
  // A second leave hook running here would find isOpen false, so no third 'close' can follow.
  page.close()
  expect(events).toEqual(['open', 'close', 'open', 'close'])
})

test('delays and intervals end with the page, and none starts after it was left', async () => {
  const runs: string[] = []
  const {
    piece: { after, every },
    ...page
  } = openPage(usePageTimers)
  after(100, () => runs.push('soon'))
  after(300, () => runs.push('late'))
  // The trailing call cancels this delay at once, so 'ended' must not show up among the runs.
  after(50, () => runs.push('ended'))()
  every(100, () => runs.push('tick'))
  // 250 ms reach 'soon' at 100 and ticks at 100 and 200. 'late' is still pending at 300, so the
  // leave below has something to cancel.
  vi.advanceTimersByTime(250)
  expect(runs).toEqual(['soon', 'tick', 'tick'])

  await page.leave()
  after(10, () => runs.push('from a late answer'))
  vi.advanceTimersByTime(1000)
  expect(runs).toHaveLength(3)

  await page.comeBack()
  after(10, () => runs.push('back again'))
  vi.advanceTimersByTime(10)
  expect(runs[3]).toBe('back again')
})

test('the page behind layers scrolls again when the last one is closed or its page is left', async () => {
  const isLocked = () => document.body.classList.contains('scroll-locked')
  const page = openPage(() => useScrollLock(true))
  lockScroll('picker')
  // Leaving gives up the page's own lock, but 'picker' still holds one, so the body stays locked
  // until that goes too.
  await page.leave()
  expect(isLocked()).toBe(true)
  unlockScroll('picker')
  expect(isLocked()).toBe(false)
  await page.comeBack()
  expect(isLocked()).toBe(true)
  page.close()
  expect(isLocked()).toBe(false)
})

test("a page that was left can't take the host's answer from the open one", async () => {
  const [left, open] = [openPage(useHostAnswer), openPage(useHostAnswer)]
  const answered: string[] = []
  await left.leave()
  open.piece('payCallback', () => answered.push('open'))
  // The left page registers last, so a plain overwrite of the callback would let it win.
  left.piece('payCallback', () => answered.push('left'))
  window.bridge.payCallback?.('{"code":0}')
  expect(answered).toEqual(['open'])
})

test('what a late answer mounts in a page that was left starts only when the reader comes back', async () => {
  const [open, redirect, isLoaded] = [vi.fn(), vi.fn(), ref(false)]
  // Starts as true, so the false expected below can come from nothing but the mark made in setup.
  let hasStayed = () => true
  const content = {
    setup() {
      whilePageOpen(open)
      usePageTimers().after(100, redirect)
      hasStayed = useVisit()()
      return () => h('p')
    },
  }
  const page = openPage(
    () => {},
    () => isLoaded.value && h(content),
  )
  // The order matters: the content must mount after the leave, so that isInLeftPage finds a
  // deactivated parent.
  await page.leave()
  isLoaded.value = true
  await nextTick()
  vi.runAllTimers()
  expect([open.mock.calls.length, redirect.mock.calls.length, hasStayed()]).toEqual([0, 0, false])
  await page.comeBack()
  expect(open).toHaveBeenCalledOnce()
})
