import { computed } from 'vue'
import { useDetail } from './detail'

/** Rows that the page can do without: unset while they are awaited, none when they can't be had. */
export function useOptionalRows<Row>(fetch: () => Promise<Row[]>) {
  const { content, emptiness, refresh } = useDetail(fetch, { optional: true })
  return { rows: computed(() => content.value ?? (emptiness.value && [])), refresh }
}
