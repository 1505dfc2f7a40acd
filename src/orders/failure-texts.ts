import { CallFailure, isRefusal } from '@/frame/server'
import { toast } from '@/frame/ui/toast'

/** For `failure` of `useSubmit`: one text when the server refused, another when no answer came. */
export const failureTexts = (refused: string, unanswered: string) => (failure: CallFailure) =>
  isRefusal(failure) ? refused : unanswered

const loadFailureText = failureTexts('订单信息获取失败', '订单获取异常，请稍后再试')

/** Toasts why an order could not be loaded, and rejects with the same text for the empty state. */
export function tellFailedLoad(failure: unknown): never {
  if (!(failure instanceof CallFailure)) throw failure
  const msg = loadFailureText(failure)
  toast(msg)
  throw new CallFailure({ code: failure.code, msg }, failure.word)
}
