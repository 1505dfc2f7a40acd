import type { EnergyGoods } from './api'

type Sale = Pick<EnergyGoods, 'startsAt' | 'endsAt' | 'totalNum' | 'remainQuantity'>

/** A sale is open from its start to its end, both included. After the end nothing is left. */
export function saleStateOf({ startsAt, endsAt, totalNum, remainQuantity = totalNum }: Sale, now = Date.now()) {
  const left = endsAt && now > endsAt ? 0 : remainQuantity
  const sold = totalNum - left
  const startedTip = left ? '抢购中' : '已抢光'
  return {
    left,
    isOpen: now >= startsAt && left > 0,
    tip: now < startsAt ? '待开始' : startedTip,
    soldPercent: sold > 0 ? Math.max(1, Math.floor((sold * 100) / totalNum)) : 0,
  }
}
