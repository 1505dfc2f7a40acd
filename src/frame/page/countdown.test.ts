/*
 * Runs both countdowns on a trial page with fake timers. Advancing the timers moves the clock
 * along with them, while `setSystemTime` moves the clock alone, which plays a clock that was
 * changed.
 */
import { nextTick, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { useCountdown, useDeadline } from './countdown'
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
  // With the clock an hour back, the next tick caps the end at now plus the 30 seconds still
  // shown, so the count holds for one tick and then goes on.
  vi.setSystemTime(Date.now() - 3_600_000)
  vi.advanceTimersByTime(1000)
  expect(seconds.value).toBe(30)
  vi.advanceTimersByTime(30_000)
  expect(seconds.value).toBe(0)
  expect(onEnd).toHaveBeenCalledOnce()
})

test('a deadline ends only when it passes while it is watched, and goes on once a wrong clock is put right', async () => {
  vi.useFakeTimers()
  const onEnd = vi.fn()
  const endsAt = ref(Date.now() - 5000)
  const { piece: left } = openPage(() => useDeadline(() => endsAt.value, onEnd))
  vi.advanceTimersByTime(3000)
  expect([left.value.total, onEnd.mock.calls.length]).toEqual([0, 0])

  // 93,784 seconds are 86,400 + 7,200 + 180 + 4.
  endsAt.value = Date.now() + 93_784_000
  await nextTick()
  expect(left.value).toMatchObject({ days: 1, hours: 2, allHours: 26, minutes: 3, seconds: 4 })
  vi.setSystemTime(endsAt.value)
  vi.advanceTimersByTime(3000)
  expect(onEnd).toHaveBeenCalledOnce()

  // The deadline itself stays the same, so its watcher doesn't run; the event is what restarts the
  // count.
  vi.setSystemTime(endsAt.value - 60_000)
  document.dispatchEvent(new Event('visibilitychange'))
  expect(left.value.total).toBe(60)
})
