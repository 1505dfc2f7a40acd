/*
 * Plays the server for a service booking and its order, from unpaid to booked, finished or
 * cancelled. `newOrder` builds both the four starting orders and new bookings, and the calls find
 * an order by number in the visitor's remembered list and change it in place.
 */
import { refuse, remember, type Area, type Example } from '../../call.ts'

/**
 * Starting orders are numbered by state + 1, so these values also decide which example address
 * shows which state.
 */
const status = { unpaid: 0, booked: 1, finished: 2, cancelled: 3 }
const minute = 60_000

function newOrder(orderNumber: string, state: number, name = '陈一舟', mobile = '13800000001') {
  // An unpaid order starts now and so has its full 15 minutes; the others date from 2000 minutes
  // ago.
  const createTime = Date.now() - (state === status.unpaid ? 0 : 2000 * minute)
  // The total is written out and must follow the parts: 2 * 69.9 + 468 + 60 - 20 = 647.8.
  return {
    orderNumber,
    status: state,
    name,
    mobile,
    shopName: '老炮儿修车铺（徐汇店）',
    shopPhone: '021-55550100',
    goods: [
      {
        name: '全合成机油 10W-40 四冲程专用',
        spec: '1L 装',
        picture: '/static/img/goods/oil.png',
        count: 2,
        price: '69.9',
      },
      { name: '半热熔真空后轮胎', spec: '150/60 R17', picture: '/static/img/goods/tyre.png', count: 1, price: 468 },
    ],
    labourPrice: 60,
    discount: '20',
    totalPrice: 647.8,
    createTime,
    payDeadline: createTime + 15 * minute,
    payTime: state === status.booked || state === status.finished ? createTime + minute : null,
  }
}

/** One order in each state, numbered "BY20260001" to "BY20260004". */
const ordersOf = remember(() => Object.values(status).map(state => newOrder(`BY2026000${state + 1}`, state)))

/** The server of the model form and the model order in "/pieces". Bookings for "今天" are refused. */
export const calls: Area = {
  'POST web/bookModelService': call => {
    const { day, name, mobile } = call.body
    if (day === '今天') return refuse(500, '今天已约满，请换个时间')
    const order = newOrder(`BY${Date.now()}`, status.unpaid, String(name), String(mobile))
    ordersOf(call).push(order)
    return { orderNumber: order.orderNumber }
  },
  'GET web/fetchModelOrder': call => {
    const order = ordersOf(call).find(({ orderNumber }) => orderNumber === call.query.orderNumber)
    // No timer runs: an unpaid order past its deadline is cancelled when it is next fetched.
    if (order?.status === status.unpaid && order.payDeadline <= Date.now()) order.status = status.cancelled
    return order ?? refuse(1005, '订单不存在')
  },
  'POST web/changeModelOrder': call => {
    const orders = ordersOf(call)
    const order = orders.find(({ orderNumber }) => orderNumber === call.body.orderNumber)
    if (!order) return refuse(1005, '订单不存在')
    // `splice` removes the order from the remembered array itself, so later calls no longer find
    // it. Any change other than "delete" or "cancel" counts as payment.
    if (call.body.change === 'delete') orders.splice(orders.indexOf(order), 1)
    else if (call.body.change === 'cancel') order.status = status.cancelled
    else Object.assign(order, { status: status.booked, payTime: Date.now() })
    return true
  },
}

export const examples: Example[] = [
  { address: '/pieces/form', shows: '示范表单', loggedIn: true },
  { address: '/pieces/form', shows: '示范表单，在 App 内', as: 'ios', loggedIn: true },
  { address: '/pieces/order/BY20260001', shows: '示范订单：等待付款', as: 'android', loggedIn: true },
  { address: '/pieces/order/BY20260002', shows: '示范订单：等待到店', loggedIn: true },
  { address: '/pieces/order/BY20260003', shows: '示范订单：已完成', loggedIn: true },
  { address: '/pieces/order/BY20260004', shows: '示范订单：已取消', loggedIn: true },
]
