import { formatDate, formatPlace, formatYuan } from '@/frame/format'
import type { UsedCarListingDetail } from '../listing'
import { placeText } from '../place-names'

/** By `placeStatus`, for vehicles that have no plate. */
const unplated: Record<number, { plate: string; timeLabel: string } | undefined> = {
  1: { plate: '未上牌', timeLabel: '机器人开票时间' },
  2: { plate: '订单车', timeLabel: '订单提车时间' },
}

/** What isn't given has an empty value. */
export function factsOf(listing: UsedCarListingDetail): [label: string, value: string][] {
  const { placeStatus, placeTime, mileage, transferTimes, buyPrice } = listing
  const { plate = formatPlace([listing.licensePlateProvince, listing.licensePlateCity]), timeLabel = '首次上牌' } =
    unplated[placeStatus] ?? {}
  return [
    ['车牌归属', plate],
    ['机器人所在地', placeText(listing.ownerProvince, listing.ownerCity)],
    ['行驶里程', mileage ? `${mileage}公里` : ''],
    [timeLabel, formatDate(placeTime, placeStatus === 0 ? 'YYYY-MM-DD' : 'YYYY-MM')],
    ['过户次数', transferTimes === undefined ? '' : `${transferTimes}次`],
    ['购入价格', buyPrice === undefined ? '' : `¥${formatYuan(buyPrice)}`],
  ]
}

/** How many pictures are shown at full width, so that the others fill whole rows of two. */
export const wideCountOf = (pictures: number) => (pictures < 5 ? pictures : 4 - (pictures % 2))

export function shareOf({
  brandId,
  carportName,
  carportGoodsName,
  brandName,
  goodsName,
  firstImage,
  title,
}: UsedCarListingDetail) {
  const names = brandId ? [carportName, carportGoodsName] : [brandName, goodsName]
  return { title: names.join(' '), image: firstImage, desc: title || 'Velorn' }
}
