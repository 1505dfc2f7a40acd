import { getCurrentInstance, onActivated, onBeforeUnmount, onDeactivated, onMounted } from 'vue'

/** A late answer may still mount components in a cached page that was left. */
export function isInLeftPage(instance = getCurrentInstance()): boolean {
  return instance ? instance.isDeactivated || isInLeftPage(instance.parent) : false
}

/** The framework would run a cached page's own hooks for a return in reverse. */
const returns = new WeakMap<object, (() => void)[]>()

function onReturn(enter: () => void, instance = getCurrentInstance()) {
  const known = instance && returns.get(instance)
  if (known) return known.push(enter)
  const own = [enter]
  if (instance) returns.set(instance, own)
  return onActivated(() => own.forEach(run => run()))
}

/**
 * Runs `open` each time the page is shown, and what it returned each time the page is left.
 * A cached page isn't destroyed when the reader leaves it, only deactivated; this covers both.
 */
export function whilePageOpen(open: () => (() => void) | void) {
  const instance = getCurrentInstance()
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

  onMounted(() => isInLeftPage(instance) || enter())
  onReturn(enter)
  onDeactivated(leave)
  onBeforeUnmount(leave)
}

/** Runs when the page is left, however that happens. */
export const onPageLeft = (leave: () => void) => whilePageOpen(() => leave)

/** Runs when the reader comes back to a cached page, not on the first visit. */
export function onPageReturn(react: () => void) {
  let visits = 0
  whilePageOpen(() => void (visits++ && react()))
}

/** Runs when the page shows again after a screen of the app, or another app, has covered it. */
export function onUncovered(react: () => void) {
  whilePageOpen(() => {
    const look = () => document.hidden || react()
    document.addEventListener('visibilitychange', look)
    return () => document.removeEventListener('visibilitychange', look)
  })
}

/**
 * For work that may outlast a visit of the page. Call the returned function when the work starts:
 * what that returns tells later whether the reader has stayed on the page since.
 */
export function useVisit() {
  let visit: object | undefined = isInLeftPage() ? undefined : {}
  whilePageOpen(() => {
    visit ??= {}
    return () => (visit = undefined)
  })

  return function markVisit() {
    const marked = visit
    return () => marked !== undefined && marked === visit
  }
}

const endingWithPage = new Set<() => void>()

/** For layers that no component owns: runs once when another page opens. The returned function cancels it. */
export function onPageChange(end: () => void) {
  endingWithPage.add(end)
  return () => void endingWithPage.delete(end)
}

/** Called by the router. */
export function announcePageChange() {
  const ending = [...endingWithPage]
  endingWithPage.clear()
  ending.forEach(end => end())
}
