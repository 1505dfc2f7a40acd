import { useFrameStore } from '../store'
import { onPageChange } from './page-life'

/** What each call under the mask does when it has settled. */
const running = new Map<Promise<unknown>, () => void>()

/** Covers the page while a call runs. The mask is lifted when the last call has settled, or another page opens. */
export function underMask<Value>(call: Promise<Value>): Promise<Value> {
  const store = useFrameStore()
  const covered = call.finally(() => uncover(covered))
  const forget = onPageChange(() => uncover(covered))
  running.set(covered, () => {
    forget()
    store.updateLoading(running.size > 0)
  })
  store.updateLoading(true)
  return covered
}

/** For a call that doesn't count any more: the page doesn't wait for it under the mask. */
export function uncover(call?: Promise<unknown>) {
  const lift = call && running.get(call)
  if (lift && running.delete(call)) lift()
}
