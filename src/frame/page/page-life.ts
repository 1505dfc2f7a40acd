import { onActivated, onBeforeUnmount, onDeactivated, onMounted } from 'vue'

/**
 * Runs `open` each time the page is shown, and what it returned each time the page is left.
 * A cached page isn't destroyed when the reader leaves it, only deactivated; this covers both.
 */
export function whilePageOpen(open: () => (() => void) | void) {
  let close: (() => void) | void
  let isOpen = false

  function enter() {
    if (isOpen) return
    isOpen = true
    close = open()
  }
  function leave() {
    if (!isOpen) return
    isOpen = false
    close?.()
  }

  onMounted(enter)
  onActivated(enter)
  onDeactivated(leave)
  onBeforeUnmount(leave)
}

/** Runs when the page is left, however that happens. */
export const onPageLeft = (leave: () => void) => whilePageOpen(() => leave)
