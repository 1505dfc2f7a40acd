import { useFrameStore } from '../store'

let waiting = 0

/** Covers the page while a call runs; of several calls the last one lifts the mask. */
export async function underMask<Value>(call: Promise<Value>): Promise<Value> {
  const store = useFrameStore()
  waiting++
  store.updateLoading(true)
  try {
    return await call
  } finally {
    waiting--
    if (!waiting) store.updateLoading(false)
  }
}
