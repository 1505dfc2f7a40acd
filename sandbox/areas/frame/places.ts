import { areaList } from '@vant/area-data'
import { refuse, type Area } from '../../call.ts'
import { readerOf } from './accounts.ts'

type Names = Record<string, string>

/** Codes are of six digits: two for the province, two for the city, two for the district. */
const below = (names: Names, code: string, digits: number) =>
  Object.entries(names).filter(([other]) => other.startsWith(code.slice(0, digits)))

/** Places that belong to no city are listed under a heading in place of one. */
const isHeading = (name: string) => /直辖|^县$/.test(name)

const citiesOf = (provinceCode: string) =>
  below(areaList.city_list, provinceCode, 2).flatMap(([code, name]) =>
    isHeading(name) ? below(areaList.county_list, code, 4) : [[code, name]],
  )

const areasBelow = (provinceCode?: string, cityCode?: string) => {
  if (cityCode)
    return cityCode.endsWith('00') ? below(areaList.county_list, cityCode, 4).map(([, name]) => ({ name })) : []
  if (provinceCode) return citiesOf(provinceCode).map(([code, name]) => ({ name, cityCode: code }))
  return Object.entries(areaList.province_list).map(([code, name]) => ({ name, provinceCode: code }))
}

export const calls: Area = {
  'GET uic/map/listMap': ({ query }) => ({ list: areasBelow(query.provinceCode, query.cityCode) }),

  'POST web/updatePersonalCity': call => {
    const reader = readerOf(call)
    if (!reader) return refuse(401, '请重新登录')
    return Object.assign(reader, { city: String(call.body.city), province: String(call.body.province) })
  },
}
