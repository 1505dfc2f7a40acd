/*
 * Turns vehicle data into the texts that riders see: prices, sale badges, attribute chips and the
 * title and description of a share.
 */
import { formatPrice } from '@/frame/format'
import type { ShareData } from '@/frame/host'
import type { ModelVersion, VehicleModel } from './vehicle-model'

/**
 * Empty, zero and non-numeric prices give 0 or NaN and so end in the text for no quote.
 */
export const versionPrice = ({ goodPrice }: Pick<ModelVersion, 'goodPrice'>) =>
  Number(goodPrice) ? '￥' + formatPrice(goodPrice) : '暂无报价'

/**
 * Status 1 has no entry, so it yields undefined, as an unknown status does.
 */
const saleBadges: Record<number, string | undefined> = { 0: '停售', 2: '即将上市', 3: '大陆未引进' }

/** Nothing for vehicles on sale. */
export const saleBadge = (saleStatus: number) => saleBadges[saleStatus]

type Attributed = Pick<
  VehicleModel,
  'goodVoltage' | 'goodBatteryType' | 'goodEndurance' | 'goodVolume' | 'goodCylinder' | 'goodCoolDown'
>

/** What tells most of a vehicle of its kind. */
export const attributeChips = (vehicle: Attributed, electric: boolean) =>
  (electric
    ? [vehicle.goodVoltage, vehicle.goodBatteryType, vehicle.goodEndurance]
    : [vehicle.goodVolume, vehicle.goodCylinder, vehicle.goodCoolDown]
  ).filter(Boolean)

/** What riders share of a model. */
export function sharedModel({ brandName, goodName, goodPrice, maxPrice, goodPic }: VehicleModel): ShareData {
  const name = `${brandName} ${goodName}`
  // The first price that is a non-zero number wins: "" and "15800.00" give "15800.00", while ""
  // and "0.00" give undefined.
  const price = [goodPrice, maxPrice].find(Number)
  return {
    title: `${name}看上去还不错哦！——Velorn`,
    desc: `${name} 详情介绍！售价${price ? `${price}元` : '暂无'}`,
    image: goodPic,
  }
}
