import { ref } from 'vue'
import { CallFailure, failureText } from '../server'
import { messageBox } from '../ui/message-box'
import type { MessageBoxOptions } from '../ui/MessageBox.vue'
import { toast } from '../ui/toast'
import { countSubmit } from './latest'
import { underMask } from './loading-mask'
import { useVisit, whilePageOpen } from './page-life'

/** The steps around a request, in the order in which they run. */
interface Steps<Values extends unknown[], Answer> {
  /** A gate that speaks for itself, such as `requireLogin`: false ends the tap. */
  may?: (...values: Values) => boolean
  /** A complaint is toasted and ends the tap. */
  check?: (...values: Values) => string | false | undefined
  /** A question with a cancel button. A function may return nothing to skip it. */
  confirm?: MessageBoxOptions | ((...values: Values) => MessageBoxOptions | undefined)
  /** Covers the page during the request. */
  mask?: boolean
  /** Toasted when the server gave no message of its own. A function decides the whole text; "" shows none. */
  failure?: string | ((failure: CallFailure, ...values: Values) => string)
  success?: string | ((answer: Answer) => string)
  /** Milliseconds for reading the toast before `done`. */
  wait?: number
  /**
   * Runs only if the reader has stayed on the page. What must always follow a success belongs into `send`.
   * One that leads away gives what `goTo` or `goBack` gives.
   */
  done?: (answer: Answer, ...values: Values) => unknown
  /**
   * After a success nothing is sent again until the page is opened again. A tap then counts only where `done` couldn't
   * lead away, and takes that step once more.
   */
  once?: boolean
  /** Toasted for a tap that doesn't count. A function hears whether it comes after the success of a `once`. */
  whileBusy?: string | ((isSent: boolean) => string)
}

export type Submit<Values extends unknown[] = []> = ((...values: Values) => Promise<void>) & { readonly busy: boolean }

/**
 * A submit, cancel, like, follow, vote or payment. Taps are ignored until the last step has settled.
 * `send` makes the request and rejects with a `CallFailure` unless it succeeded.
 */
export function useSubmit<Values extends unknown[], Answer>(
  send: (...values: Values) => Promise<Answer>,
  steps: NoInfer<Steps<Values, Answer>> = {},
): Submit<Values> {
  const { may, check, confirm, mask, failure, success, wait, done, once = false } = steps
  const isRunning = ref(false)
  const isSpent = ref(false)
  /** What a `once` has brought, for as long as `done` hasn't led away. */
  let accepted: { answer: Answer } | undefined
  const markVisit = useVisit()
  whilePageOpen(() => {
    isSpent.value = false
    accepted = undefined
  })

  /** Gives nothing when the tap ends before the request. */
  async function request(values: Values, hasStayed: () => boolean) {
    if (may && !may(...values)) return undefined
    const complaint = check?.(...values)
    if (complaint) return void toast(complaint)
    const question = typeof confirm === 'function' ? confirm(...values) : confirm
    if (question && ((await messageBox({ showCancelButton: true, ...question })) !== 'confirm' || !hasStayed()))
      return undefined

    const call = countSubmit(send(...values))
    const answer = await (mask ? underMask(call) : call)
    if (once) accepted = { answer }
    if (success) toast(typeof success === 'function' ? success(answer) : success)
    if (wait) await new Promise(resolve => setTimeout(resolve, wait))
    return { answer }
  }

  async function takeSteps(values: Values) {
    const hasStayed = markVisit()
    const result = accepted ?? (await request(values, hasStayed))
    if (result && hasStayed()) isSpent.value = (await done?.(result.answer, ...values)) !== 'stayed' && once
  }

  const isBusy = () => isRunning.value || isSpent.value

  function tellBusy() {
    const { whileBusy } = steps
    const text = typeof whileBusy === 'function' ? whileBusy(accepted !== undefined) : whileBusy
    if (text) toast(text)
  }

  async function submit(...values: Values) {
    if (isBusy()) return tellBusy()
    isRunning.value = true
    try {
      await takeSteps(values)
    } catch (error) {
      if (!(error instanceof CallFailure)) throw error
      toast(
        typeof failure === 'function' ? failure(error, ...values) : error.message || (failure ?? failureText(error)),
      )
    } finally {
      isRunning.value = false
    }
  }

  return Object.defineProperty(Object.assign(submit, { busy: false }), 'busy', { get: isBusy })
}
