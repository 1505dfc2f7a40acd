import type { InspectionSeries } from '../records'

/** Series by their `type`: whole numbers first and ascending, then the other types in the order they are met. */
export function seriesSections(series: InspectionSeries[]) {
  const types = [...new Set(series.map(({ type }) => type))]
  const numbers = types.filter(type => /^(0|[1-9]\d*)$/.test(type)).sort((one, other) => Number(one) - Number(other))
  return [...new Set([...numbers, ...types])].map(type => ({
    group: type,
    items: series.filter(row => row.type === type),
  }))
}
