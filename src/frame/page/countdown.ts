import { computed, ref, watch } from 'vue'
import { timeLeftParts } from '../format'
import { onUncovered, whilePageOpen } from './page-life'
import { usePageTimers } from './timers'

/** Timers may fire a few milliseconds early. */
const timerSlack = 20

/** Whole seconds left, counted down once a second until 0. */
export function useCountdown(onEnd?: () => void) {
  const seconds = ref(0)
  const { every } = usePageTimers()
  let endsAt = 0
  let end = () => {}

  function tick() {
    // A clock that was set back doesn't lengthen the wait.
    endsAt = Math.min(endsAt, Date.now() + seconds.value * 1000)
    // By the clock: a phone that slept and a cached page have missed ticks.
    seconds.value = Math.max(0, Math.ceil((endsAt - Date.now() - timerSlack) / 1000))
    if (seconds.value) return
    end()
    onEnd?.()
  }

  function run() {
    end()
    end = every(1000, tick)
  }

  /** With no time left nothing is counted, and `onEnd` isn't called. */
  function start(from: number) {
    if (!(from > 0)) return stop()
    endsAt = Date.now() + from * 1000
    seconds.value = Math.ceil(from)
    run()
  }

  function stop() {
    end()
    seconds.value = 0
  }

  whilePageOpen(() => {
    if (!seconds.value) return
    run()
    tick()
  })

  return { seconds, start, stop }
}

/**
 * The time left until a deadline in milliseconds; `total` counts seconds and is 0 without a deadline.
 * `onEnd` runs when the deadline passes, never for one that had passed already when it became known.
 */
export function useDeadline(endsAt: () => number | undefined, onEnd?: () => void) {
  const { seconds, start } = useCountdown(onEnd)
  const deadline = computed(() => endsAt() ?? 0)
  const countDown = () => start((deadline.value - Date.now()) / 1000)
  watch(deadline, countDown, { immediate: true })
  // The phone's clock may have been put right.
  onUncovered(() => deadline.value > Date.now() && countDown())
  return computed(() => timeLeftParts(seconds.value))
}
