import { usePageListener } from './listener'
import { onPageReturn, whilePageOpen } from './page-life'
import { usePageTimers } from './timers'

const retries = new Set<() => unknown>()

/** Called when something that was lost has come after all: so may the rest. */
export const tellFound = () => retries.forEach(retry => retry())

/** Runs `retry` once anything else that was lost has come. It asks again for what the page shows as lost, if it is. */
export function retryWhenBack(retry: () => unknown) {
  whilePageOpen(() => {
    retries.add(retry)
    return () => void retries.delete(retry)
  })
}

/**
 * The same after every tap on the page, and when the reader comes back to it: for parts that a lost connection leaves
 * without any trace that could be tapped. Such a retry must be silent, for it may fail at each tap. While `isTold`, the
 * page itself shows what was lost, which then waits as with `retryWhenBack`.
 */
export function retryAtTaps(retry: () => unknown, isTold = () => false) {
  const { after } = usePageTimers()
  // What was tapped may ask again itself.
  const retrySoon = () => void after(0, () => isTold() || retry())
  usePageListener('click', retrySoon, { capture: true })
  onPageReturn(retrySoon)
  retryWhenBack(retry)
}
