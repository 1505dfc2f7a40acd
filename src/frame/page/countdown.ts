import { ref } from 'vue'
import { usePageTimers } from './timers'

/** Whole seconds left, counted down once a second until 0. */
export function useCountdown(onEnd?: () => void) {
  const seconds = ref(0)
  const { every } = usePageTimers()
  let end = () => {}

  function stop() {
    end()
    seconds.value = 0
  }

  function start(from: number) {
    end()
    const endsAt = Date.now() + from * 1000
    seconds.value = from
    end = every(1000, () => {
      // By the clock: a phone that slept has missed ticks.
      seconds.value = Math.max(0, Math.round((endsAt - Date.now()) / 1000))
      if (seconds.value) return
      end()
      onEnd?.()
    })
  }

  return { seconds, start, stop }
}
