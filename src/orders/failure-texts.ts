import { failureText, isRefusal, type CallFailure } from '@/frame/server'

/** For `failure` of `useSubmit`, whatever the server's reason: one text when it refused, another when no answer came. */
export const ownWords = (refused: string, unanswered: string) => (failure: CallFailure) =>
  isRefusal(failure) ? refused : unanswered

/** For `failure` of `useSubmit`: a refusal tells that the page is out of date. `reload` has to be silent. */
export const reloadIfRefused =
  (reload: () => unknown, tell = failureText) =>
  (failure: CallFailure) => {
    if (isRefusal(failure)) reload()
    return tell(failure)
  }
