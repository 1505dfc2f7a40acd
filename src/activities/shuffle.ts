/** The campaigns' random order: of two or more entries, every one changes its place. */
export function shuffleList<Entry>(entries: readonly Entry[]) {
  const list = [...entries]
  for (let index = list.length - 1; index > 0; index--) {
    const other = Math.floor(Math.random() * index)
    ;[list[index], list[other]] = [list[other], list[index]]
  }
  return list
}

/** A random order in which every order is equally likely. */
export function drawOrder<Item>(items: Item[]) {
  const left = [...items]
  return items.flatMap(() => left.splice(Math.floor(Math.random() * left.length), 1))
}
