import { CallFailure } from '@/frame/server'
import { fetchInspectionCities } from '../api'

let answer: ReturnType<typeof fetchInspectionCities> | undefined

/** The cities where the service comes to the door, in labelled groups. After a failure the next call asks again. */
export const servedCities = () =>
  (answer ??= fetchInspectionCities().catch(failure => {
    answer = undefined
    throw failure
  }))

export async function servedCityCode(name: string) {
  const groups = await servedCities()
  const city = groups.flatMap(({ items }) => items).find(({ cityName }) => cityName === name)
  if (!city) throw new CallFailure({ msg: '所在城市暂不支持上门检测，请修改检测地址' }, 'common')
  return city.cityCode
}
