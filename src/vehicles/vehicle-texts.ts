import { formatPrice } from '@/frame/format'
import type { ModelVersion, VehicleModel } from './vehicle-model'

export const versionPrice = ({ goodPrice }: Pick<ModelVersion, 'goodPrice'>) =>
  (Number(goodPrice) ? '￥' + formatPrice(goodPrice) : '暂无报价')

const saleBadges: Record<number, string | undefined> = { 0: '停售', 2: '即将上市', 3: '大陆未引进' }

/** Nothing for vehicles on sale. */
export const saleBadge = (saleStatus: number) => saleBadges[saleStatus]

type Attributed = Pick<VehicleModel, 'goodVoltage' | 'goodBatteryType' | 'goodEndurance' | 'goodVolume' | 'goodCylinder' | 'goodCoolDown'>

/** What tells most of a vehicle of its kind. */
export const attributeChips = (vehicle: Attributed, electric: boolean) =>
  (electric
    ? [vehicle.goodVoltage, vehicle.goodBatteryType, vehicle.goodEndurance]
    : [vehicle.goodVolume, vehicle.goodCylinder, vehicle.goodCoolDown]
  ).filter(Boolean)
