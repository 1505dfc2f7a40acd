import { shallowRef } from 'vue'
import { read } from '@/frame/server'
import { ownLocal, readStored, store } from '@/frame/session'

const longest = 10

/** The queries of one search mode, newest first. They are stored oldest first, each under its time and text. */
export function useSearchHistory(storageKey: string) {
  const stored = () =>
    Object.entries(readStored(ownLocal, storageKey))
      .map(([key, entry]) => ({ key, value: read.text(read.record(entry).value) }))
      .filter(({ value }) => value)
  const without = (query: string) => stored().filter(({ value }) => value !== query)
  const queries = shallowRef<string[]>([])

  function keep(entries: ReturnType<typeof stored>) {
    const newest = entries.slice(-longest)
    store(ownLocal, storageKey, Object.fromEntries(newest.map(entry => [entry.key, entry])))
    queries.value = newest.map(({ value }) => value).reverse()
  }
  keep(stored())

  return {
    queries,
    record: (query: string) => keep([...without(query), { key: Date.now() + query, value: query }]),
    forget: (query: string) => keep(without(query)),
    clear() {
      ownLocal.removeItem(storageKey)
      queries.value = []
    },
  }
}

/** Coming back from one of these pages, the reader wants the last results again. */
export const returnsFromResult = () =>
  /^\/(vehicle-details|posts|news|video|circle)\//.test(localStorage.getItem('returnPage') ?? '')
