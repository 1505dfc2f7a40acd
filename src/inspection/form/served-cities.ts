import { fetchInspectionCities } from '../api'

let answer: ReturnType<typeof fetchInspectionCities> | undefined

/** The cities where the service comes to the door, in labelled groups. After a failure the next call asks again. */
export const servedCities = () =>
  (answer ??= fetchInspectionCities().catch(failure => {
    answer = undefined
    throw failure
  }))

/** A city that isn't served has no code. */
export async function servedCityCode(name: string) {
  const groups = await servedCities()
  return groups.flatMap(({ items }) => items).find(({ cityName }) => cityName === name)?.cityCode ?? ''
}
