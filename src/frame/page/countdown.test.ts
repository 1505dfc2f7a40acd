import { createApp, h, KeepAlive, nextTick, ref } from 'vue'
import { expect, test, vi } from 'vitest'
import { useCountdown } from './countdown'

test('a countdown of a cached page goes on by the clock when the reader comes back', async () => {
  vi.useFakeTimers()
  const isShown = ref(true)
  const onEnd = vi.fn()
  let countdown: ReturnType<typeof useCountdown> | undefined
  const Page = {
    setup() {
      countdown = useCountdown(onEnd)
      countdown.start(60)
      return () => h('p')
    },
  }
  createApp({ render: () => h(KeepAlive, () => (isShown.value ? h(Page) : null)) }).mount(document.createElement('div'))

  vi.advanceTimersByTime(10_000)
  expect(countdown?.seconds.value).toBe(50)
  isShown.value = false
  await nextTick()
  vi.advanceTimersByTime(20_000)
  isShown.value = true
  await nextTick()
  expect(countdown?.seconds.value).toBe(30)
  vi.advanceTimersByTime(30_000)
  expect(countdown?.seconds.value).toBe(0)
  expect(onEnd).toHaveBeenCalledOnce()
})
