import { toValue, watch, type MaybeRefOrGetter } from 'vue'
import { whilePageOpen } from './page-life'

const locks = new Set<string>()

/** iOS scrolls the page behind a layer all the same, unless the touch is in something that scrolls itself. */
function holdBack(touch: TouchEvent) {
  let element = touch.target instanceof Element ? touch.target : null
  while (element && element !== document.body) {
    const scrolls = element.scrollHeight > element.clientHeight || element.scrollWidth > element.clientWidth
    if (scrolls && /auto|scroll/.test(getComputedStyle(element).overflow)) return
    element = element.parentElement
  }
  if (touch.cancelable) touch.preventDefault()
}

function apply() {
  document.body.classList.toggle('scroll-locked', locks.size > 0)
  if (locks.size) document.addEventListener('touchmove', holdBack, { passive: false })
  else document.removeEventListener('touchmove', holdBack)
}

/** Holds the page behind a layer where it is, until every layer's key is unlocked. */
export function lockScroll(key = '') {
  locks.add(key)
  apply()
}

export function unlockScroll(key = '') {
  locks.delete(key)
  apply()
}

let layers = 0

/** Locked while the layer is open; leaving the page releases it, however the layer was closed. */
export function useScrollLock(isOpen: MaybeRefOrGetter<boolean>) {
  const key = `layer-${++layers}`
  whilePageOpen(() => {
    const stop = watch(
      () => toValue(isOpen),
      open => (open ? lockScroll(key) : unlockScroll(key)),
      { immediate: true },
    )
    return () => {
      stop()
      unlockScroll(key)
    }
  })
}
