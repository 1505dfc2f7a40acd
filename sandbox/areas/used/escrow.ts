/*
 * Plays the escrow service for used vehicles: it lists a rider's purchases and sales and moves an
 * order along. The orders are built from the listings and remembered, and advance changes them in
 * place, so the lists show each step. Payment leads from 0 to 101, the seller's agreement to 102
 * and the buyer's receipt to 4.
 */
import { refuse, remember, type Area, type Call, type Example } from '../../call.ts'
import { listings } from '../../data/listings.ts'
import { riderOf } from '../../data/riders.ts'
import { readerOf } from '../frame/accounts.ts'

/**
 * The rider 1001 has bought 25 vehicles and sold 5; other riders have no orders.
 * Of the sales that wait for an agreement the second lacks a payee account and the third is refused.
 */
const path = 'transaction/second/hand/car/order'
const rider = riderOf(1001)

/**
 * Matched by position with the 25 purchases: the first entry belongs to ES20260001. The 14
 * purchases beyond this table keep the defaults of order, which means status 4.
 */
const bought: object[] = [
  { orderStatus: 0 },
  { orderStatus: 102 },
  { orderStatus: 101 },
  { orderStatus: 102, appealStatus: 3 },
  { orderStatus: 102, appealStatus: 5 },
  { orderStatus: 103, appealStatus: 1 },
  { orderStatus: 103, appealStatus: 4 },
  { orderStatus: -4, appealStatus: 2, refundStatus: 1 },
  { orderStatus: -4, appealStatus: 6, refundStatus: 2 },
  { orderStatus: -4 },
  { orderStatus: 102, orderType: 11 },
]
/**
 * These become ES20260101 to ES20260105, so moving an entry also changes which sale the refusals
 * below hit.
 */
const sold: object[] = [
  { orderStatus: 101 },
  { orderStatus: 101, orderType: 3 },
  { orderStatus: 101 },
  { isNoRemit: 1 },
  { orderStatus: 0 },
]
const refusals: Record<string, unknown> = {
  ES20260102: refuse(22, '未设置收款账户'),
  ES20260103: refuse(5101, '买家已申请退款，请先处理'),
}

/**
 * The state is spread last and overrides the defaults.
 */
function order(number: number, listing: (typeof listings)[number], buyer: typeof rider, state?: object) {
  return {
    orderNum: `ES${20260000 + number}`,
    orderStatus: 4,
    appealStatus: 0,
    refundStatus: 0,
    orderType: 1,
    secondHandCarId: listing.id,
    title: listing.title,
    firstImage: listing.firstImage,
    orderPrice: listing.price,
    userId: buyer.uid,
    userName: buyer.nickname,
    userAvatar: buyer.avatar,
    sellUserId: listing.userId,
    sellUserName: listing.userName,
    sellUserAvatar: listing.avater,
    isNoRemit: 0,
    channelCode: 1,
    wayCode: 11,
    ...state,
  }
}

const ordersOf = remember(() => [
  ...listings.slice(11, 36).map((listing, index) => order(1 + index, listing, rider, bought[index])),
  ...sold.map((state, index) => order(101 + index, listings[5 + index], riderOf(listings[20 + index].userId), state)),
])

/**
 * Without a reader the uid is undefined and matches no order, so related/list is then empty,
 * whereas list refuses first.
 */
const ownOrders = (call: Call, role: 'userId' | 'sellUserId') =>
  ordersOf(call).filter(row => row[role] === readerOf(call)?.uid)

const list = (role: 'userId' | 'sellUserId') => (call: Call) => {
  if (!readerOf(call)) return refuse(401, '请登录后查看订单')
  const rows = ownOrders(call, role)
  // Page 3 with a limit of 10 takes rows 20 to 29, of which a buyer with 25 orders has five. The
  // total counts all rows, not just the page.
  const end = Number(call.query.page) * Number(call.query.limit)
  return { listData: rows.slice(end - Number(call.query.limit), end), total: rows.length }
}

function advance(call: Call, orderNum: unknown, from: number, to: number) {
  const found = ordersOf(call).find(row => row.orderNum === orderNum)
  // An unknown number fails here too, since its status is undefined. Repeating a step is refused
  // because the order has already left the status it starts from.
  if (found?.orderStatus !== from) return refuse(5100, '订单状态已变更，请刷新后重试')
  // Comes before the change, so a refused sale stays at 101 and can be tried again with the same
  // answer.
  if (refusals[found.orderNum]) return refusals[found.orderNum]
  found.orderStatus = to
  return null
}

export const calls: Area = {
  [`GET ${path}/getBuyerOrderList`]: list('userId'),
  [`GET ${path}/getSellerOrderList`]: list('sellUserId'),
  // Skips the latest row and gives at most three.
  [`GET ${path}/related/list`]: call => ownOrders(call, 'userId').slice(1, 4),
  [`GET /${path}/messageAlert`]: () => ({
    title: '确认已收到车？',
    message: '确认后，车款将立即打给卖家，交易完成。',
    subtitle: '请先验车并办完过户，任何人催你提前确认都不要相信。',
    cancel: '再想想',
    confirm: '确认收车',
  }),
  [`POST ${path}/agreeSell`]: call => advance(call, call.body.orderNum, 101, 102),
  [`POST ${path}/receivedCar`]: call => advance(call, call.body.orderNum, 102, 4),
}

/**
 * For numbers of other kinds the answer is undefined, which is distinct from the null of a
 * successful step.
 */
export const sharedCalls: Area = {
  'POST stand-in/paid': call => {
    const { orderNumber } = call.body
    return String(orderNumber).startsWith('ES') ? advance(call, orderNumber, 0, 101) : undefined
  },
}

export const examples: Example[] = [
  { address: '/my-used-car-order', shows: '二手车订单', as: 'android', loggedIn: true },
  { address: '/my-used-car-order', shows: '二手车订单（浏览器）', loggedIn: true },
  { address: '/my-used-car-order', shows: '二手车订单，未登录', as: 'ios' },
]
