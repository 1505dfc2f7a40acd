import { formatYuan } from '@/frame/format'
import { read } from '@/frame/server'
import type { OutsideGoods } from '../goods/api'

type Prices = Pick<OutsideGoods, 'sellPrice' | 'couponAmount' | 'remitAmount'>

/** What the buyer pays on the platform; the subsidy comes back later. */
export const paidAmount = ({ sellPrice, couponAmount }: Prices) =>
  couponAmount ? formatYuan(Math.max(0, read.cents(sellPrice) - read.cents(couponAmount))) : sellPrice

/** How the hand price comes about: "原价¥69.9-券¥10-补贴¥3". */
export const priceSteps = ({ sellPrice, couponAmount, remitAmount }: Prices) =>
  `原价¥${sellPrice}${couponAmount && `-券¥${couponAmount}`}${remitAmount && `-补贴¥${remitAmount}`}`
