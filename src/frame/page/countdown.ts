import { ref } from 'vue'
import { whilePageOpen } from './page-life'
import { usePageTimers } from './timers'

/** Whole seconds left, counted down once a second until 0. */
export function useCountdown(onEnd?: () => void) {
  const seconds = ref(0)
  const { every } = usePageTimers()
  let endsAt = 0
  let end = () => {}

  function tick() {
    // By the clock: a phone that slept and a cached page have missed ticks.
    seconds.value = Math.max(0, Math.round((endsAt - Date.now()) / 1000))
    if (seconds.value) return
    end()
    onEnd?.()
  }

  function run() {
    end()
    end = every(1000, tick)
  }

  function start(from: number) {
    endsAt = Date.now() + from * 1000
    seconds.value = from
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
