import { CheckinLevel, type CheckinCity } from './api'

const endings = ['市', '特别行政区', '壮族自治区', '回族自治区', '维吾尔自治区', '自治区']

const shortened = (city: string) => city.replace(endings.find(ending => city.includes(ending)) ?? '', '')

/** A city that is its own province has no tab for the province. */
export const checkinTabs = ({ provinceName, cityName }: CheckinCity): { name: number; text: string }[] => [
  { name: CheckinLevel.city, text: shortened(cityName) },
  ...(cityName === provinceName ? [] : [{ name: CheckinLevel.province, text: '本省' }]),
  { name: CheckinLevel.nation, text: '全国' },
]
