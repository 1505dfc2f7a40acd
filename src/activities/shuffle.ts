/** The campaigns' random order: of two or more entries, every one changes its place. */
export function shuffleList<Entry>(entries: readonly Entry[]) {
  const list = [...entries]
  for (let index = list.length - 1; index > 0; index--) {
    const other = Math.floor(Math.random() * index)
    ;[list[index], list[other]] = [list[other], list[index]]
  }
  return list
}
