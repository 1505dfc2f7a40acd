/*
 * Lists the example pages for car rental orders, fuel consumption notes and a few single pages;
 * the rental ones follow from the rentals table, so a new entry there gets its page.
 */
import type { Example } from '../../call.ts'
import { rentals } from '../orders/rental.ts'

/**
 * Opens as a logged-in Android reader; the entries written out in full choose their own client.
 */
const rental = (number: string, shows: string): Example => ({
  address: `/my-order-rent-car/${number}`,
  shows,
  as: 'android',
  loggedIn: true,
})

export const examples: Example[] = [
  ...Object.entries(rentals).map(([number, [shows]]) => rental(number, shows)),
  rental('ZC0', '订单不存在'),
  { address: '/my-order-rent-car?orderNum=ZC20260003', shows: '从订单列表打开', loggedIn: true },
  { address: '/oil-consumption/calculation-instructions', shows: '油耗计算说明' },
  { address: '/oil-consumption/fuel-consumption-record', shows: '本次油耗计算说明' },
  { address: '/oil-consumption/refueling-record', shows: '油耗记录使用提示' },
  { address: '/Insurance/commercial-insurance', shows: '保险服务', as: 'android' },
  { address: '/illegal-inquiry/illegal-list', shows: '违章查询已停止' },
  { address: '/sos', shows: '圈友通讯录' },
]
