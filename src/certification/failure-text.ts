import { isRefusal, type CallFailure } from '@/frame/server'

/** For `failure` of `useSubmit`: a refusal shows the server's message or `refused`, a lost request shows `lost`. */
export const failureText = (refused: string, lost: string) => (failure: CallFailure) =>
  isRefusal(failure) ? failure.message || refused : lost

export const proofFailure = failureText('提交失败', '网络异常，请重新上传。')
