import { isRefusal, type CallFailure } from '@/frame/server'

/** For `failure` of `useSubmit`, whatever the server's reason: one text when it refused, another when no answer came. */
export const ownWords = (refused: string, unanswered: string) => (failure: CallFailure) =>
  isRefusal(failure) ? refused : unanswered
