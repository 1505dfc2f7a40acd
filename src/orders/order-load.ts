import { useDetail } from '@/frame/page'
import { CallFailure } from '@/frame/server'
import { toast } from '@/frame/ui/toast'
import { ownWords } from './failure-texts'

const failureText = ownWords('订单信息获取失败', '订单获取异常，请稍后再试')

function withOwnWords(failure: unknown): never {
  if (!(failure instanceof CallFailure)) throw failure
  throw new CallFailure({ code: failure.code, msg: failureText(failure) }, failure.word)
}

/** The order that a page is about. A toast and the empty state tell in the same words why it could not be loaded. */
export const useOrderLoad = <Order>(fetch: () => Promise<Order | undefined>) =>
  useDetail(() => fetch().catch(withOwnWords), { tell: ({ message }) => toast(message) })
