import { remember, type Call } from '../../call.ts'
import { readerOf } from '../frame/accounts.ts'
import { mallOrdersOf } from '../orders/mall.ts'

const day = 86_400_000
const usualMovements = [
  ['每日签到', 10],
  ['发布动态', 20],
  ['能量抽好礼', -50],
  ['连续签到7天奖励', 70],
  ['打赏文章', -30],
] as const

/** The rider's energy in every area, with its movements of two years, the latest first. */
export const energyOf = remember(() => ({
  beforeOrders: 2680,
  records: Array.from({ length: 46 }, (_, index) => {
    const [itemName, amount] = usualMovements[index % usualMovements.length]
    return {
      id: 46 - index,
      itemName: String(itemName),
      amount: Number(amount),
      createTime: Date.now() - index * index * 0.35 * day,
    }
  }),
}))

const paidInOrders = (call: Pick<Call, 'visitor'>) =>
  mallOrdersOf(call).reduce((sum, { payTime, coins }) => (payTime ? sum + coins : sum), 0)

/** Orders that a new visitor starts with are paid already; later ones are taken off. */
export const balanceOf = (call: Call) =>
  readerOf(call) ? Math.max(0, energyOf(call).beforeOrders + paidInOrders({ visitor: {} }) - paidInOrders(call)) : 0

/** Adds energy, or with a negative amount spends it. Gives false when there isn't enough. */
export function moveEnergy(call: Call, itemName: string, amount: number) {
  const energy = energyOf(call)
  if (balanceOf(call) + amount < 0) return false
  energy.beforeOrders += amount
  energy.records.unshift({ id: energy.records.length + 1, itemName, amount, createTime: Date.now() })
  return true
}
