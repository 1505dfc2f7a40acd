import { CallFailure } from '@/frame/server'
import { toast } from '@/frame/ui/toast'

/** The server answered, with a code other than success. */
export const isRefusal = (failure: unknown): failure is CallFailure =>
  failure instanceof CallFailure && failure.word === 'common'

/** Toasts the server's reason when it refuses a call. The call still rejects. */
export const toastingRefusal = <Value>(call: Promise<Value>) =>
  call.catch((failure: unknown) => {
    if (isRefusal(failure) && failure.message) toast(failure.message)
    throw failure
  })
