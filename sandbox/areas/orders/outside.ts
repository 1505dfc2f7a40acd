/*
 * Looks up an order placed outside the mall and lets a visitor claim it. Both calls share one
 * remembered set of unclaimed numbers: a number in it gives two order lines, and once claimed it
 * gives an empty list.
 */
import { refuse, remember, type Area } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'
import { minutesAgo } from './book.ts'

/** The one order that a lookup finds, until it has been claimed. */
const unclaimedOf = remember(() => new Set(['2860451937720418']))

const linesOf = (tbOrderNum: string) => [
  {
    tbOrderNum,
    settlementStatus: 1,
    tbItemFirstImg: '/static/img/goods/glove.png',
    tbItemName: '山野 透气防摔骑行手套 夏季触屏款',
    tbQuantity: 1,
    tbPayTime: minutesAgo(9000),
    tbReceiveTime: minutesAgo(4000),
    tbPaymentAmount: 209,
    returnAmount: 12,
  },
  {
    tbOrderNum,
    settlementStatus: 0,
    tbItemFirstImg: '/static/img/goods/oil.png',
    tbItemName: '劲驰 全合成机油 10W-40 1L',
    tbQuantity: 2,
    tbPayTime: minutesAgo(9000),
    tbPaymentAmount: 156.8,
    returnAmount: 7.5,
  },
]

export const calls: Area = {
  'GET campaign-mall/web/searchOrders': call =>
    unclaimedOf(call).has(call.query.orderNum) ? linesOf(call.query.orderNum) : [],
  'POST campaign-mall/web/claimOrder': call => {
    if (!readerOf(call)) return refuse(401, '请重新登录')
    // Set.delete tells whether the number was there, so checking and claiming are one step and a
    // second claim is refused.
    return unclaimedOf(call).delete(String(call.body.orderNum)) ? null : refuse(1007, '该订单已有归属')
  },
}
