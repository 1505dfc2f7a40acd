import { loadingToast } from '../ui/toast'
import { onPageLeft } from './page-life'

/** Blocks taps while something runs that the reader started, but not those on the next page. */
export function useLoadingToast() {
  const running = new Set<Promise<unknown>>()
  let lift = () => {}
  onPageLeft(() => {
    running.clear()
    lift()
  })

  return async function whileLoading<Value>(work: Promise<Value>): Promise<Value> {
    if (!running.size) lift = loadingToast()
    running.add(work)
    try {
      return await work
    } finally {
      running.delete(work)
      if (!running.size) lift()
    }
  }
}
