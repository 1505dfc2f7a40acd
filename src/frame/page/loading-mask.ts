import { useFrameStore } from '../store'
import { onPageChange } from './page-life'

const running = new Set<object>()

/** Covers the page while a call runs. The mask is lifted when the last call has settled, or another page opens. */
export async function underMask<Value>(call: Promise<Value>): Promise<Value> {
  const store = useFrameStore()
  const own = {}
  const lift = () => running.delete(own) && store.updateLoading(running.size > 0)
  const forget = onPageChange(lift)
  running.add(own)
  store.updateLoading(true)
  try {
    return await call
  } finally {
    forget()
    lift()
  }
}
