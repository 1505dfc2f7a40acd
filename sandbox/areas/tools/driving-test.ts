/*
 * Answers the detail call for driving lessons from four seeded orders. orderWith turns a seed into
 * a full order, the order book keeps the results and applies payment and expiry, and the call
 * looks an order up by number. The seeds' captions also label the example pages.
 */
import { refuse, type Area, type Example } from '../../call.ts'
import { minutesAgo, orderBook, serialOf } from '../orders/book.ts'

const payWindow = 30

/** A coupon's price of "0" makes it free. */
const seeds: Record<string, [shows: string, status: number, couponPrice: string, minutesOld: number]> = {
  JK20260001: ['待支付', 0, '99', 4],
  JK20260002: ['已支付', 4, '99', 3000],
  JK20260003: ['免费券', 4, '0', 9000],
  JK20260004: ['交易关闭', -4, '49.9', 20_000],
}

/**
 * The number must be a key of seeds. An order counts as paid 50 seconds after it was made; unpaid,
 * closed and free orders have payTime 0.
 */
function orderWith(orderNum: string) {
  const [, orderStatus, discount, minutesOld] = seeds[orderNum]
  const at = serialOf(orderNum) - 1
  const createTime = minutesAgo(minutesOld)
  return {
    orderNum,
    orderStatus,
    shopId: 8801,
    shopName: '顺达机器人驾驶培训学校（浦东校区）',
    logo: '/static/img/scene/driving-school.jpg',
    province: '上海市',
    city: '上海市',
    district: '浦东新区',
    addr: '川沙路1288号',
    businessMobile: '021-00000066',
    service: ['1,2,3', '1,3', '2', ''][at % 4],
    originalPrice: 1099.9,
    groupPrice: 799.9,
    discount,
    orderPrice: Number(discount),
    licenceType: [2, 1, 3][at % 3],
    licenceTypeList: [1, 2, 3].map(type => ({ type, price: 1099.9, groupPrice: 799.9 })),
    mobile: '13800000001',
    createTime,
    payTime: orderStatus === 4 && discount !== '0' ? createTime + 50_000 : 0,
  }
}

const ordersOf = orderBook('driving-test', {
  seed: () => Object.keys(seeds).map(orderWith),
  numberOf: order => order.orderNum,
  isPaid: order => order.orderStatus === 4,
  pay: order => Object.assign(order, { orderStatus: 4, payTime: Date.now() }),
  age: order => {
    // The seeded unpaid order is 4 minutes old, so it stays payable until its age passes 30.
    if (order.orderStatus === 0 && order.createTime < minutesAgo(payWindow)) order.orderStatus = -4
  },
})

export const calls: Area = {
  'GET carport/drivingTest/orderDetail': call => {
    const { orderNum, lat } = call.query
    if (!orderNum) return refuse(1001, '订单编号不能为空')
    // The answer is a list: an unknown number gives an empty one instead of a refusal. Without a
    // latitude the distance is '--'.
    return ordersOf(call)
      .filter(order => order.orderNum === orderNum)
      .map(order => ({ ...order, distance: lat ? 18.6 : '--' }))
  },
}

const example = (number: string, shows: string): Example => ({
  address: `/my-driving-test-order?id=${number}`,
  shows,
  as: 'android',
  loggedIn: true,
})

export const examples: Example[] = [
  ...Object.entries(seeds).map(([number, [shows]]) => example(number, shows)),
  example('JK20260001&clock=60', '付款时间已过，服务器还没有取消'),
  example('JK0', '没有订单'),
]
