import type { ProtocolEntry } from './api'

/** The documents shown under an entry: those of its group, else the entry alone. Each has a text. */
export function groupOf(id: string, catalogue: ProtocolEntry[]) {
  const entryOf = (wanted: string) => catalogue.find(entry => entry.id === wanted)
  if (!id) return []
  const head = entryOf(id)
  if (!head) console.warn('未找到对应的协议', id)
  const members = head?.relationIds.length ? head.relationIds.map(entryOf) : [head]
  return members.filter((entry): entry is ProtocolEntry => Boolean(entry?.htmlUrl))
}
