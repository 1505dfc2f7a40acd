import type { ModelVersion, VersionGroup } from '../vehicle-model'

/** Versions to choose from under one chip, in parts that may have a title. */
export interface VersionChoice {
  name: string
  parts: { title: string; versions: ModelVersion[] }[]
}

const stopped = 0
const notImported = 3
const isOnSale = ({ saleStatus }: ModelVersion) => saleStatus !== stopped && saleStatus !== notImported

/** What is on sale of every year, then each year by itself. */
export function versionChoices(groups: VersionGroup[]): VersionChoice[] {
  const onSale = groups
    .map(({ name, carInfoList }) => ({ title: name, versions: carInfoList.filter(isOnSale) }))
    .filter(({ versions }) => versions.length)
  const years = groups.map(({ name, carInfoList }) => ({ name, parts: [{ title: '', versions: carInfoList }] }))
  return onSale.length ? [{ name: '全部在售', parts: onSale }, ...years] : years
}
