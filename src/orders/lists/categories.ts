import { handOver } from '@/frame/page'
import { read } from '@/frame/server'

/** The kinds of order that have a list, with its title. */
export const listTitles = {
  orderCar: '预约订单',
  buyCar: '购车订单',
  normal: '能量订单',
  usedCar: '二手车订单',
  rentCar: '租车订单',
}

export type OrderCategory = keyof typeof listTitles

const isCategory = (type: string): type is OrderCategory => Object.keys(listTitles).includes(type)

export const categoryOf = (type: string) => (isCategory(type) ? type : undefined)

/** The list that was shown last, for an address that names none. */
export const myOrderCache = handOver('myOrderCache', stored => ({
  active: { type: read.text(read.record(read.record(stored).active).type) },
}))
