import { expect, test, vi } from 'vitest'
import { useCountdown } from './countdown'
import { openPage } from './trial-page'

test('a countdown of a cached page goes on by the clock when the reader comes back', async () => {
  vi.useFakeTimers()
  const onEnd = vi.fn()
  const {
    piece: { seconds, start },
    ...page
  } = openPage(() => useCountdown(onEnd))
  start(60)
  vi.advanceTimersByTime(10_000)
  expect(seconds.value).toBe(50)
  await page.leave()
  vi.advanceTimersByTime(20_000)
  await page.comeBack()
  expect(seconds.value).toBe(30)
  vi.advanceTimersByTime(30_000)
  expect(seconds.value).toBe(0)
  expect(onEnd).toHaveBeenCalledOnce()
})
