import { ref, type Ref } from 'vue'
import { CallFailure } from '../server'
import { toast } from '../ui/toast'
import { onPageLeft } from './page-life'

interface Options {
  /** Said when the action fails and the server gave no words of its own. */
  failure?: string
  /** Success leads away from the page, so no further tap may count. */
  once?: boolean
}

type Guarded<Values extends unknown[]> = ((...values: Values) => Promise<void>) & { busy: Ref<boolean> }

/**
 * A submit, like, follow, vote or payment: taps are ignored while one is under way.
 * A failed call tells the reader why, in the server's words or in `failure`.
 */
export function useSubmit<Values extends unknown[]>(
  action: (...values: Values) => Promise<unknown>,
  { failure = '网络连接失败，请稍后再试', once = false }: Options = {},
): Guarded<Values> {
  const busy = ref(false)
  onPageLeft(() => (busy.value = false))

  async function run(...values: Values) {
    if (busy.value) return
    busy.value = true
    try {
      await action(...values)
      busy.value = once
    } catch (error) {
      busy.value = false
      if (!(error instanceof CallFailure)) throw error
      toast(error.message || failure)
    }
  }

  return Object.assign(run, { busy })
}
