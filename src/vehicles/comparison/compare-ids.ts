/** The compared vehicles travel as their ids joined by "_". */
const separator = '_'
/** Marks the place of a vehicle that the reader wants to replace. */
const emptyPlace = '000'

export const splitIds = (ids: string) => ids.split(separator).filter(Boolean)
export const joinIds = (ids: string[]) => ids.join(separator)
export const withoutEmptyPlaces = (ids: string[]) => ids.filter(id => id !== emptyPlace)

/** Puts a picked vehicle into the empty place, else at the end. `place` tells where the empty one was. */
export function addPicked(ids: string, picked: string): { ids: string; place?: number } {
  const others = splitIds(ids).filter(id => id !== picked)
  const place = others.lastIndexOf(emptyPlace)
  if (place < 0) return { ids: joinIds([...others, picked]) }
  return { ids: joinIds(others.map((id, index) => (index === place ? picked : id))), place }
}
