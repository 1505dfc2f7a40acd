import type { EnergyGoods } from './api'

type Limits = Pick<EnergyGoods, 'limitNum' | 'remainQuantity' | 'isOwnerBenefit'>

/** Why so many units can't be bought; empty when they can. */
export function quantityComplaint(
  { limitNum = Infinity, remainQuantity = Infinity, isOwnerBenefit }: Limits,
  quantity: number,
) {
  if (isOwnerBenefit) {
    if (quantity > remainQuantity) return '认证车主福利达到上限，不能再加啦~'
    return quantity > limitNum ? `不要贪心，车主福利还剩${limitNum}次~` : ''
  }
  if (quantity > limitNum) return `不要太贪心，每天最多购买${limitNum}份~`
  return quantity > remainQuantity ? '商品剩余数量撑不住啦，不能再加啦！' : ''
}
