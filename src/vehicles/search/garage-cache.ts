import { read } from '@/frame/server'
import { getUserInfo, readStored, store } from '@/frame/session'

type CachedList = 'hotlist' | 'officiallist' | 'newList' | 'labelList' | 'collectionlist'

const key = 'garageCache'

/** These lists may well be empty for the whole session; the others fill up. */
const mayStayEmpty: CachedList[] = ['hotlist', 'labelList']

/** The followed models are kept with their reader, for the next one follows others. */
const ownerOf = (name: CachedList) => (name === 'collectionlist' ? { collectionOwner: String(getUserInfo().uid) } : {})

/** A list that the vehicle pages have loaded in this session; nothing when they haven't. */
export function cachedList<Row>(name: CachedList, readRow: (raw: unknown) => Row): Row[] | undefined {
  const cached = readStored(sessionStorage, key)
  const isOthers = Object.entries(ownerOf(name)).some(([field, owner]) => cached[field] !== owner)
  return Array.isArray(cached[name]) && !isOthers ? read.list(cached[name], readRow) : undefined
}

export const cacheList = (name: CachedList, rows: unknown[]) =>
  store(sessionStorage, key, { ...readStored(sessionStorage, key), [name]: rows, ...ownerOf(name) })

/** A list that is asked for once a session. */
export async function onceASession<Row>(name: CachedList, readRow: (raw: unknown) => Row, fetch: () => Promise<Row[]>) {
  const cached = cachedList(name, readRow)
  if (cached) return cached
  const rows = await fetch()
  if (rows.length || mayStayEmpty.includes(name)) cacheList(name, rows)
  return rows
}
