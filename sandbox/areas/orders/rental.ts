/*
 * Runs the rental orders: each is made from a row of the table, aged by the clock, and moved on by
 * payment, cancellation or return. The order book hands out the list and ages each order before a
 * look, so a status can change between two requests without any other call. Countdowns are worked
 * out from the stored times when needed and are not kept in the order.
 */
import { page, refuse, type Area, type Call } from '../../call.ts'
import { minutesAgo, orderBook, serialOf } from './book.ts'
import { dealerAt, masked, vehicleAt } from './dealers.ts'

const day = 86_400_000
/** Minutes in which an order is paid, and in which the shop accepts a paid one. */
const [payWindow, acceptWindow] = [15, 30]

/** The shop of the fifth has no telephone. */
export const rentals: Record<string, [shows: string, status: number, daysLeft: number, minutesOld?: number]> = {
  ZC20260001: ['等待付款', 0, 4],
  ZC20260002: ['等待商家接单', 121, 4],
  ZC20260003: ['下单完成', 122, 4],
  ZC20260004: ['用车中', 123, 2],
  ZC20260005: ['租期最后一天', 123, 0],
  ZC20260006: ['提前还车', 124, 1],
  ZC20260007: ['订单完成', 4, -9],
  ZC20260008: ['订单取消', -4, -20],
  ZC20260009: ['商家在40秒后接单', 121, 4, acceptWindow],
  ZC20260010: ['逾期未还', 123, -2],
  ZC20260011: ['付款时间在40秒后结束', 0, 4, payWindow - 40 / 60],
  ZC20260012: ['接单时间在40秒后结束，商家不接单', 121, 4, acceptWindow],
}

/**
 * The serial sets everything else: ZC20260005 has at = 4, so the id 6005 and the fifth dealer. The
 * amounts are the same for all: three days at 150 make 450, and 405 after the discount of 0.9.
 */
function orderWith(orderNum: string) {
  const [, orderStatus, daysLeft, minutesOld = 3] = rentals[orderNum]
  const at = serialOf(orderNum) - 1
  const { name, picture } = vehicleAt(at + 2)
  const { shopId, shopName, tel } = dealerAt(at)
  const rentalEndTime = Date.now() + daysLeft * day
  const period = { rentalBeginTime: rentalEndTime - 3 * day, rentalEndTime }
  // An order must be older than its rental, so it is made at least half a day before the start.
  // With four days left the rental starts tomorrow and minutesOld decides; with two left it began
  // a day ago, and the order is a day and a half old.
  const createTime = Math.min(minutesAgo(minutesOld), period.rentalBeginTime - day / 2)
  return {
    orderId: 6001 + at,
    orderNum,
    orderStatus,
    orderPrice: 405,
    payType: [6, 1, 2][at % 3],
    payTypeStr: ['收钱吧', '微信', '支付宝'][at % 3],
    shopName,
    totalDays: 3,
    discountDays: 3,
    createTime,
    payTime: orderStatus > 0 ? createTime + 40_000 : 0,
    orderGoods: {
      ...period,
      licensePlate: `沪C·${3100 + at}R`,
      licensePlateDate: '2024-05',
      priceDaily: 150,
      priceWeekend: 180,
      priceFestival: 220,
      discount: 0.9,
    },
    extraDTO: { ...period, shopId, shopMobile: tel, rentalCover: picture, rentalTitle: name, originalPrice: 450 },
  }
}

type Order = ReturnType<typeof orderWith>

/**
 * Paid 29 minutes and 20 seconds ago with a window of 30 minutes, 40 seconds are left. Never below
 * 0.
 */
const secondsLeft = (since: number, minutes: number) => Math.max(0, Math.ceil((since - minutesAgo(minutes)) / 1000))

const countdownsOf = ({ orderStatus, createTime, payTime }: Order) => ({
  waitPayCountDown: orderStatus === 0 ? secondsLeft(createTime, payWindow) : 0,
  waitOrderCountDown: orderStatus === 121 ? secondsLeft(payTime, acceptWindow) : 0,
})

export const rentalOrdersOf = orderBook('rental', {
  seed: () => Object.keys(rentals).map(orderWith),
  numberOf: order => order.orderNum,
  isPaid: order => order.payTime > 0,
  pay: order => Object.assign(order, { orderStatus: 121, payTime: Date.now() }),
  age: order => {
    // Finished orders have countdowns of 0 too, so without this test they would be changed as
    // well. When the time is up, a paid order becomes 122 and an unpaid one -4.
    const isWaiting = order.orderStatus === 0 || order.orderStatus === 121
    // All shops but that of the last accept a paid order at the last moment.
    if (isWaiting && order.orderNum !== 'ZC20260012' && !Object.values(countdownsOf(order)).some(Boolean))
      order.orderStatus = order.payTime ? 122 : -4
  },
})

const orderOf = (call: Call) =>
  rentalOrdersOf(call).find(({ orderNum }) => orderNum === (call.query.orderNum ?? call.body.orderNum))

/**
 * Makes the handler for one change of status. An order in any other status, or none at all, is
 * refused, so repeating a request fails.
 */
const move = (from: number, to: number) => (call: Call) => {
  const order = orderOf(call)
  return order?.orderStatus === from ? void (order.orderStatus = to) : refuse(1006, '订单状态已变化，请刷新后重试')
}

/**
 * Masks a copy, because the kept order must hold the full number for the decrypt call.
 */
const asListed = (order: Order) => ({
  ...order,
  extraDTO: { ...order.extraDTO, shopMobile: masked(order.extraDTO.shopMobile) },
})

export const calls: Area = {
  'GET rental/api/order/opt/list': call => page(rentalOrdersOf(call).map(asListed), call),
  'GET rental/api/order/opt/detail': call => {
    const order = orderOf(call)
    return order ? { ...order, ...countdownsOf(order) } : refuse(1005, '订单不存在')
  },
  'POST rental/api/order/opt/cancel': move(122, -4),
  'POST rental/api/order/opt/return': move(123, 124),
  'POST rental/api/order/opt/mobile/decrypt': call => ({ shopMobile: orderOf(call)?.extraDTO.shopMobile }),
}
