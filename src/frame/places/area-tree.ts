import { record, text, type Raw } from '../server/read'
import { readStored, store } from '../session'
import { listAreas, type AreaNode } from './areas'

/**
 * The areas that pickers have opened, kept for the browser session: provinces by name, with their cities
 * under `citys`, and these with their `districts`.
 */
const key = 'provinces'
const readTree = () => readStored(sessionStorage, key)

const withBranch = (tree: Raw, [name, ...path]: string[], branch: Raw): Raw => ({
  ...tree,
  [name]: path.length ? withBranch(record(tree[name]), path, branch) : branch,
})

/** Keeps what the server listed below a place, and gives the names. The first of two areas of one name counts. */
function keep(areas: AreaNode[], ...path: string[]) {
  const named: Record<string, AreaNode> = {}
  areas.forEach(area => (named[area.name] ??= area))
  if (areas.length) store(sessionStorage, key, path.length ? withBranch(readTree(), path, named) : named)
  return Object.keys(named)
}

export async function provinceNames() {
  const kept = Object.keys(readTree())
  return kept.length ? kept : keep(await listAreas())
}

export async function cityNames(provinceName: string) {
  const { provinceCode, citys } = record(readTree()[provinceName])
  if (citys || !provinceCode) return Object.keys(record(citys))
  return keep(await listAreas({ provinceName, provinceCode: text(provinceCode) }), provinceName, 'citys')
}

export async function districtNames(provinceName: string, cityName: string) {
  const { provinceCode, citys } = record(readTree()[provinceName])
  const { cityCode, districts } = record(record(citys)[cityName])
  if (districts || !cityCode) return Object.keys(record(districts))
  const query = { provinceName, provinceCode: text(provinceCode), cityName, cityCode: text(cityCode) }
  return keep(await listAreas(query), provinceName, 'citys', cityName, 'districts')
}
