import { formatCents } from '@/frame/format'
import { answerOf, httpClient, type read } from '@/frame/server'
import { ifDenied } from '@/frame/session'

/** Whether the server has received the order's WeChat payment. */
export const checkUniteOrderPay = (orderNum: read.Id, cents: number) =>
  answerOf(
    httpClient.post('pirate/unite/order/user/check/order', { orderNum, orderPrice: formatCents(cents), payType: 1 }),
    () => true,
  ).catch(ifDenied(() => false))
