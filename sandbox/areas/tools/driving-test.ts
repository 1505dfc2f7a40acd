import { refuse, type Area, type Example } from '../../call.ts'
import { minutesAgo, orderBook } from '../orders/book.ts'

const payWindow = 30

/** Numbered from "JK20260001". A coupon's price of "0" makes it free. */
const seeds: [status: number, couponPrice: string, minutesOld: number][] = [
  [0, '99', 4],
  [4, '99', 3000],
  [4, '0', 9000],
  [-4, '49.9', 20_000],
]

function orderAt([orderStatus, discount, minutesOld]: (typeof seeds)[number], at: number) {
  const createTime = minutesAgo(minutesOld)
  return {
    orderNum: `JK${20260001 + at}`,
    orderStatus,
    shopId: 8801,
    shopName: '顺达机器人驾驶培训学校（浦东校区）',
    logo: '/static/img/scene/driving-school.jpg',
    province: '',
    city: '上海市',
    district: '浦东新区',
    addr: '川沙路1288号',
    businessMobile: '021-00000066',
    service: ['1,2,3', '1,3', '2', ''][at],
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
  seed: () => seeds.map(orderAt),
  numberOf: order => order.orderNum,
  isPaid: order => order.orderStatus === 4,
  pay: order => Object.assign(order, { orderStatus: 4, payTime: Date.now() }),
  age: order => {
    if (order.orderStatus === 0 && order.createTime < minutesAgo(payWindow)) order.orderStatus = -4
  },
})

export const calls: Area = {
  'GET carport/drivingTest/orderDetail': call => {
    const { orderNum, lat } = call.query
    if (!orderNum) return refuse(1001, '订单编号不能为空')
    return ordersOf(call)
      .filter(order => order.orderNum === orderNum)
      .map(order => ({ ...order, distance: lat ? 18.6 : '--' }))
  },
}

export const examples: Example[] = ['待支付', '已支付', '免费券', '交易关闭', '没有订单'].map((shows, at): Example => ({
  address: `/my-driving-test-order?id=JK${20260001 + at}`,
  shows,
  as: 'android',
  loggedIn: true,
}))
