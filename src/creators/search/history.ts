import { computed, shallowRef } from 'vue'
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
  const entries = shallowRef(stored())

  function keep(changed: ReturnType<typeof stored>) {
    entries.value = changed.slice(-longest)
    store(ownLocal, storageKey, Object.fromEntries(entries.value.map(entry => [entry.key, entry])))
  }

  return {
    queries: computed(() => entries.value.map(({ value }) => value).reverse()),
    record: (query: string) => keep([...without(query), { key: Date.now() + query, value: query }]),
    forget: (query: string) => keep(without(query)),
    clear() {
      ownLocal.removeItem(storageKey)
      entries.value = []
    },
  }
}

/** Coming back from one of these pages, the reader wants the last results again. */
export const returnsFromResult = () =>
  /^\/(vehicle-details|posts|news|video|circle)\//.test(localStorage.getItem('returnPage') ?? '')
