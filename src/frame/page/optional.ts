import { CallFailure, isRefusal } from '../server'
import { toast } from '../ui/toast'

/**
 * For calls that a page can do without: a failure gives nothing and leaves the page as it is.
 * With `refusal` the reader hears the server's reason, or that text for a refusal that gave none.
 */
export async function optional<Value>(call: Promise<Value>, refusal?: string): Promise<Value | undefined> {
  try {
    return await call
  } catch (failure) {
    if (!(failure instanceof CallFailure)) throw failure
    const reason = refusal && refusalOr(refusal)(failure)
    if (reason) toast(reason)
    return undefined
  }
}

/** For `catch`: toasts the server's reason for a refusal, or `otherwise` when it gave none. The call still rejects. */
export function tellRefusal(failure: unknown, otherwise = ''): never {
  const reason = isRefusal(failure) && (failure.message || otherwise)
  if (reason) toast(reason)
  throw failure
}

/** For `failure` of `useSubmit`: the server's reason, else `otherwise` for a refusal; `lost` when no answer came. */
export const refusalOr =
  (otherwise: string, lost = '') =>
  (failure: CallFailure) =>
    failure.message || (isRefusal(failure) ? otherwise : lost)
