import { onPageReturn, onUncovered, whilePageOpen } from './page-life'

const retries = new Set<() => unknown>()

/** Called when something that was lost has come after all: so may the rest. */
export const tellFound = () => retries.forEach(retry => retry())

/**
 * Runs `retry` once anything else that was lost has come, and when the reader returns to the page. It asks again for
 * what is lost, unless its last call is still running.
 */
export function retryWhenBack(retry: () => unknown) {
  whilePageOpen(() => {
    retries.add(retry)
    return () => void retries.delete(retry)
  })
  // What the page itself loads on a return goes first.
  const retrySoon = () => void setTimeout(() => retries.has(retry) && retry())
  onPageReturn(retrySoon)
  onUncovered(retrySoon)
}
