import { loadingToast } from '../ui/toast'
import { onPageLeft } from './page-life'

/** Blocks taps while something runs that the reader started, but not those on the next page. */
export function useLoadingToast() {
  const running = new Set<Promise<unknown>>()
  let notice: ReturnType<typeof loadingToast> | undefined
  onPageLeft(() => {
    running.clear()
    notice?.lift()
  })

  async function whileLoading<Value>(work: Promise<Value>): Promise<Value> {
    if (!running.size) notice = loadingToast()
    running.add(work)
    try {
      return await work
    } finally {
      running.delete(work)
      if (!running.size) notice?.lift()
    }
  }

  return Object.assign(whileLoading, { say: (progress: string) => notice?.say(progress) })
}
