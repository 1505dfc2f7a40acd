import { usePageTimers } from './timers'

/** A resting finger trembles, and iOS reports that as moves. Beyond these pixels it is a scroll. */
const tolerance = 10

/** Listeners for `v-on` that react once a finger has rested on the element for half a second. */
export function useLongPress(react: () => void) {
  const { after } = usePageTimers()
  let start = { clientX: 0, clientY: 0 }
  let dropTimer = () => {}
  const cancel = () => dropTimer()

  return {
    touchstart({ touches }: TouchEvent) {
      const { clientX, clientY } = touches[0]
      cancel()
      start = { clientX, clientY }
      dropTimer = after(500, react)
    },
    touchmove({ touches }: TouchEvent) {
      const { clientX, clientY } = touches[0]
      if (Math.hypot(clientX - start.clientX, clientY - start.clientY) > tolerance) cancel()
    },
    touchend: cancel,
    touchcancel: cancel,
  }
}
