import { usePageListener } from './listener'
import { onPageReturn } from './page-life'
import { usePageTimers } from './timers'

/**
 * Runs `retry` after every tap on the page, and when the reader comes back to it. It asks again for what was lost, if
 * anything was: a lost connection leaves parts of a page without any trace that could be tapped.
 */
export function retryAtTaps(retry: () => unknown) {
  const { after } = usePageTimers()
  // What was tapped may ask again itself.
  const retrySoon = () => void after(0, retry)
  usePageListener('click', retrySoon, { capture: true })
  onPageReturn(retrySoon)
}
