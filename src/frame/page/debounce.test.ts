/*
 * Mounts a bare component, because the debounce takes its timers from the page it is set up in.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { createApp, h } from 'vue'
import { useDebounce } from './debounce'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

test('a burst of calls runs once with the last value, and a left page runs nothing', () => {
  const search = vi.fn()
  let type: (text: string) => void = () => {}
  const page = createApp({
    setup() {
      type = useDebounce(search, 1000)
      return () => h('p')
    },
  })
  page.mount(document.createElement('div'))

  // Calls 400 ms apart never let the 1000 ms pass. After the loop 400 ms of the last wait are
  // over, and 600 more complete it.
  for (const text of ['山', '山路', '山路十八弯']) {
    type(text)
    vi.advanceTimersByTime(400)
  }
  expect(search).not.toHaveBeenCalled()
  vi.advanceTimersByTime(600)
  expect(search.mock.calls).toEqual([['山路十八弯']])

  type('海边')
  page.unmount()
  vi.advanceTimersByTime(2000)
  expect(search).toHaveBeenCalledTimes(1)
})
