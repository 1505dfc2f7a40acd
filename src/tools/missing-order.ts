import { CallFailure, isRefusal } from '@/frame/server'
import { toast } from '@/frame/ui/toast'

/**
 * For `catch` of an order's call: toasts a refusal, and makes a lost answer show the empty state of orders. A server that
 * says why it doesn't answer, such as a busy one, shows as a lost connection.
 */
export const asMissingOrder =
  (refusal = '') =>
  (failure: unknown): never => {
    if (!(failure instanceof CallFailure)) throw failure
    if (!isRefusal(failure)) throw failure.message ? failure : new CallFailure({}, 'orderdatanone')
    const msg = failure.message || refusal
    if (msg) toast(msg)
    throw new CallFailure({ code: failure.code, msg }, failure.word)
  }
