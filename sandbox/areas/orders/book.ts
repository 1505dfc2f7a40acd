import { refuse, remember, type Area, type Call } from '../../call.ts'

/** What the payment calls need to know of one kind of order. */
interface Kind<Order> {
  /** The orders that every visitor starts with. */
  seed: () => Order[]
  numberOf: (order: Order) => string
  isPaid: (order: Order) => boolean
  /** Called when the stand-in host has been paid. */
  pay: (order: Order) => unknown
  /** Called before every look at an order, for what time does to it. */
  age?: (order: Order) => unknown
}

type Finder = (call: Call, number: string) => { isPaid: boolean; pay: () => unknown } | undefined

const finders = new Map<string, Finder>()

/** Enters a kind of order into the book, and gives a visitor's orders of it: a list to read, change and add to. */
export function orderBook<Order>(name: string, { seed, numberOf, isPaid, pay, age }: Kind<Order>) {
  const kept = remember(seed)

  function ordersOf(call: Pick<Call, 'visitor'>) {
    kept(call).forEach(order => age?.(order))
    return kept(call)
  }

  finders.set(name, (call, number) => {
    const order = ordersOf(call).find(one => numberOf(one) === number)
    return order && { isPaid: isPaid(order), pay: () => pay(order) }
  })
  return ordersOf
}

const find = (call: Call, number: unknown) =>
  [...finders.values()].map(finder => finder(call, String(number))).find(Boolean)

/** The last digits of a number such as "SC20260001", from which the rest of a written order follows. */
export const serialOf = (number: string) => Number(number.slice(-4))

/** What a visitor's next order has behind its two letters. The first is numbered alike however many orders are written. */
export const nextNumber = (numbers: string[], first = 20260101) =>
  Math.max(first, ...numbers.map(number => Number(number.slice(2)) + 1))

export const minutesAgo = (minutes: number) => Date.now() - minutes * 60_000

export const calls: Area = {
  'POST stand-in/paid': call => {
    const order = find(call, call.body.orderNumber)
    if (order && !order.isPaid) order.pay()
    return null
  },
  'POST pirate/unite/order/user/check/order': call =>
    find(call, call.body.orderNum)?.isPaid ? null : refuse(4001, '订单未支付'),
}
