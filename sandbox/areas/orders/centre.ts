/*
 * Counts a visitor's orders for the order centre, and lists the example pages of the centre and
 * its lists. The counts come from the same lists that the order calls read and change, so a
 * deleted reservation or a new mall order shows at once. An energy order counts twice, under
 * energy and in the mall total.
 */
import type { Area, Example } from '../../call.ts'
import { isEnergyOrder, mallOrdersOf } from './mall.ts'
import { reservationsOf } from './one-price.ts'
import { rentalOrdersOf } from './rental.ts'
import { vehicleOrdersOf } from './vehicle.ts'

export const calls: Area = {
  'GET campaign-mall/order/statistics': call => ({
    tradeOrderCount: reservationsOf(call).length,
    newCarOrderCount: vehicleOrdersOf(call).length,
    energyOrderCount: mallOrdersOf(call).filter(isEnergyOrder).length,
    rentalOrderCount: rentalOrdersOf(call).length,
    mallOrderCount: mallOrdersOf(call).length,
  }),
}

/**
 * The keys are the values of "type" in the example addresses below.
 */
const lists = {
  orderCar: '预约订单',
  buyCar: '购车订单',
  normal: '能量订单',
  usedCar: '二手车订单',
  rentCar: '租车订单',
}

export const examples: Example[] = [
  { address: '/my-order', shows: '订单中心', as: 'android', loggedIn: true },
  { address: '/my-order', shows: '浏览器中没有入口', loggedIn: true },
  ...Object.entries(lists).map(([type, shows]): Example => ({
    address: `/my-order-list?type=${type}`,
    shows,
    as: 'android',
    loggedIn: true,
  })),
  { address: '/my-order-list?type=buyCar', shows: '浏览器中的购车订单', loggedIn: true },
]
