import { CallFailure, isRefusal } from '@/frame/server'
import { toast } from '@/frame/ui/toast'

/** For `catch` of an order's call: toasts a refusal, and makes every failure show the empty state of orders. */
export const asMissingOrder =
  (refusal = '') =>
  (failure: unknown): never => {
    if (!(failure instanceof CallFailure)) throw failure
    const msg = isRefusal(failure) ? failure.message || refusal : ''
    if (msg) toast(msg)
    throw new CallFailure({ code: failure.code, msg }, 'orderdatanone')
  }
