import { formatCents } from '@/frame/format'
import { answerOf, httpClient, ifRefused, isRefusal, type read } from '@/frame/server'
import { speaksOfLogin } from '@/frame/session'

/** For `catch` of a question about an order, like `ifRefused`: a server that first wants a login has told nothing of it. */
export const ifDenied =
  <Value>(otherwise: () => Value) =>
  (failure: unknown) => {
    if (isRefusal(failure) && speaksOfLogin(failure.message)) throw failure
    return ifRefused(otherwise)(failure)
  }

/** Whether the server has received the order's WeChat payment. */
export const checkUniteOrderPay = (orderNum: read.Id, cents: number) =>
  answerOf(
    httpClient.post('pirate/unite/order/user/check/order', { orderNum, orderPrice: formatCents(cents), payType: 1 }),
    () => true,
  ).catch(ifDenied(() => false))
