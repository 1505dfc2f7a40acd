import { CallFailure, isRefusal } from '@/frame/server'
import { toast } from '@/frame/ui/toast'

/** For `failure` of `useSubmit`, whatever the server's reason: one text when it refused, another when no answer came. */
export const ownWords = (refused: string, unanswered: string) => (failure: CallFailure) =>
  isRefusal(failure) ? refused : unanswered

const loadFailureText = ownWords('订单信息获取失败', '订单获取异常，请稍后再试')

/** For `catch` of an order's call: gives the failure the words for the empty state and for `tellFailedLoad`. */
export function asFailedLoad(failure: unknown): never {
  if (!(failure instanceof CallFailure)) throw failure
  throw new CallFailure({ code: failure.code, msg: loadFailureText(failure) }, failure.word)
}

export const tellFailedLoad = ({ message }: CallFailure) => toast(message)
