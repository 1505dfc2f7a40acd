import { formatCents } from '@/frame/format'
import { answerOf, httpClient, ifRefused, type read } from '@/frame/server'

/** Whether the server has received the order's WeChat payment. */
export const checkUniteOrderPay = (orderNum: read.Id, cents: number) =>
  answerOf(
    httpClient.post('pirate/unite/order/user/check/order', { orderNum, orderPrice: formatCents(cents), payType: 1 }),
    () => true,
  ).catch(ifRefused(() => false))
