import { formatPlace } from '@/frame/format'
import type { AreaPick } from '@/frame/places'
import type { DeliveryAddress } from './api'

const municipalities = ['上海市', '北京市', '天津市', '重庆市']
const isSpecialRegion = (name: string) => /香港|澳门/.test(name)

/** Hong Kong and Macau are shown without a province. */
export const asShown = (address: DeliveryAddress): DeliveryAddress =>
  isSpecialRegion(address.shippingProvince) ? { ...address, shippingProvince: '' } : address

/** What the area picker gave. Outside the municipalities a province counts only with a city. */
export function pickedArea({ provinceName = '', cityName = '' }: Partial<AreaPick>) {
  if (!cityName && !municipalities.includes(provinceName)) return undefined
  const text = formatPlace([provinceName, cityName])
  return { province: provinceName, city: cityName, area: isSpecialRegion(text) ? text.slice(0, 2) : text }
}
