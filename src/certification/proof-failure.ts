/*
 * Words a failed upload of proofs, apart for refusals and lost requests.
 */
import { refusalOr } from '@/frame/page'

export const proofFailure = refusalOr('提交失败', '网络异常，请重新上传。')
