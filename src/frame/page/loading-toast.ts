import { loadingToast } from '../ui/toast'
import { onPageLeft } from './page-life'

/** Blocks taps while something runs that the reader started, but not those on the next page. */
export function useLoadingToast() {
  let end = () => {}
  onPageLeft(() => end())

  return async function whileLoading<Value>(work: Promise<Value>): Promise<Value> {
    end = loadingToast()
    try {
      return await work
    } finally {
      end()
    }
  }
}
