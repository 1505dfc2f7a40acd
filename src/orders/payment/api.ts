import { formatCents } from '@/frame/format'
import { answerOf, httpClient } from '@/frame/server'

/** Gives true when the server has received the order's WeChat payment, and rejects otherwise. */
export const checkUniteOrderPay = (orderNum: string, cents: number) =>
  answerOf(
    httpClient.post('pirate/unite/order/user/check/order', { orderNum, orderPrice: formatCents(cents), payType: 1 }),
    () => true,
  )
