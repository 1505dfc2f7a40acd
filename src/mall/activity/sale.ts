/*
 * Works out from the clock and the stock what the buy button says and whether it can be used.
 */
import type { EnergyGoods } from '@/orders/goods/api'

export type SalePhase = 'coming' | 'running' | 'ended'

export function phaseOf({ startsAt, endsAt }: Pick<EnergyGoods, 'startsAt' | 'endsAt'>, now: number): SalePhase {
  if (now <= startsAt) return 'coming'
  // Both limits are inclusive the other way round: at startsAt it is still coming, at endsAt still
  // running. Without an end it runs on.
  return endsAt && now > endsAt ? 'ended' : 'running'
}

type Texts = Record<SalePhase | 'soldOut', string>

const plain: Texts = { coming: '抢购尚未开始', running: '立即抢购', soldOut: '已抢光', ended: '抢购已结束' }

/** By the query's `type`. */
const textsByMode: Record<string, Texts | undefined> = {
  group: { ...plain, coming: '拼团尚未开始', running: '发起拼团', ended: '拼团已结束' },
  phone: { ...plain, running: '立即购买', soldOut: '补货中' },
}

export function buyButtonOf(mode: string, phase: SalePhase, remainQuantity?: number) {
  // Only an exact 0 sells out a running sale; an unknown quantity leaves it open.
  const state = phase === 'running' && remainQuantity === 0 ? 'soldOut' : phase
  return { text: textsByMode[mode]?.[state] ?? plain[state], isOpen: state === 'running' }
}
