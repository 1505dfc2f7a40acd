import { remember, type Call } from '../call.ts'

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
  balance: 2680,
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

/** Adds energy, or with a negative amount spends it. Gives false when there isn't enough. */
export function moveEnergy(call: Call, itemName: string, amount: number) {
  const energy = energyOf(call)
  if (energy.balance + amount < 0) return false
  energy.balance += amount
  energy.records.unshift({ id: energy.records.length + 1, itemName, amount, createTime: Date.now() })
  return true
}
