import { formatAmount } from '@/frame/format'
import type { MallGoods } from './api'

/** The first price that is set. With decimals it has exactly two. */
export function tilePrice({ afterCouponPrice, minSeckillPrice, discountsPrice, sellPrice }: MallGoods) {
  const price = [afterCouponPrice, minSeckillPrice, discountsPrice, sellPrice].find(Number) ?? ''
  return price.includes('.') ? formatAmount(price) : price
}

const eachTime = 2

export const reductionText = ({ selfFullPrice, selfCouponPrice, couponUseType }: MallGoods) =>
  selfFullPrice && `${couponUseType === eachTime ? '每' : ''}满${selfFullPrice}元减${selfCouponPrice}`
