import { computed, onMounted, ref, shallowRef, watch, type Ref } from 'vue'
import type { Rows } from '../server'
import { emptinessOf, type Emptiness } from './detail'
import { useLatest } from './latest'

/** What a page of the list is asked with. */
export interface PageRequest {
  /** Counted from 1. */
  page: number
  /** What `cursorOf` tells of the last row, for lists that go on from there; nothing on the first page. */
  cursor: string | number | undefined
}

interface Options<Row> {
  /** Starts the list anew when this changes; pages of what it was before are dropped. */
  of?: () => unknown
  /** Rows a full page has: a shorter one is the last. Without it only an empty page ends the list. */
  size?: number
  /** Only a first page may end the list by being short, for servers that filter after they have paged. */
  laterPagesMayBeShort?: boolean
  /** The word for an empty first page. */
  empty?: string
  /** What stands under the last row. */
  end?: string
  cursorOf?: (last: Row) => string | number
  /** False waits for `restart`. */
  immediate?: boolean
}

export interface PagedList<Row> {
  rows: Ref<Row[]>
  state: Ref<'idle' | 'loading' | 'failed' | 'ended'>
  /** Set when there is no row to show, and why. */
  emptiness: Ref<Emptiness | undefined>
  endText: Ref<string>
  /** The server's note above the list. */
  tip: Ref<string>
  loadMore: () => Promise<void>
  restart: () => Promise<void>
}

/**
 * A list that grows page by page. One request runs at a time. A failed page is asked again by the next
 * `loadMore`, which only a new scroll or a tap may cause.
 */
export function usePagedList<Row>(
  fetch: (request: PageRequest) => Promise<Rows<Row>>,
  {
    of,
    size = 1,
    laterPagesMayBeShort = false,
    empty = 'labeldatanone',
    end = '没有更多了',
    cursorOf,
    immediate = true,
  }: Options<Row> = {},
): PagedList<Row> {
  const rows: Ref<Row[]> = ref([])
  const state = shallowRef<'idle' | 'loading' | 'failed' | 'ended'>('idle')
  const failure = shallowRef<Emptiness>()
  const endText = shallowRef(end)
  const tip = shallowRef('')
  const latest = useLatest()
  let page = 0

  async function loadNext() {
    state.value = 'loading'
    try {
      const last = rows.value[rows.value.length - 1]
      const next = await latest(fetch({ page: page + 1, cursor: last && cursorOf?.(last) }))
      page++
      rows.value.push(...next.rows)
      tip.value = next.tip || tip.value
      endText.value = next.endText || end
      const isFull = (laterPagesMayBeShort ? rows.value : next.rows).length >= size
      state.value = next.rows.length && (next.haveNextPage ?? isFull) ? 'idle' : 'ended'
    } catch (error) {
      failure.value = emptinessOf(error)
      state.value = 'failed'
    }
  }

  async function loadMore() {
    if (state.value === 'idle' || state.value === 'failed') await loadNext()
  }

  async function restart() {
    page = 0
    rows.value = []
    tip.value = ''
    failure.value = undefined
    await loadNext()
  }

  const emptiness = computed(() => {
    if (rows.value.length) return undefined
    if (state.value === 'failed') return failure.value
    return state.value === 'ended' ? { word: empty } : undefined
  })

  if (immediate) onMounted(restart)
  if (of) watch(of, restart)
  return { rows, state, emptiness, endText, tip, loadMore, restart }
}
