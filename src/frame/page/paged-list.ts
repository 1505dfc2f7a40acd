import { computed, onBeforeMount, ref, shallowRef, watch, type Ref } from 'vue'
import { isUnanswered, type Rows } from '../server'
import { emptinessOf, tellFailedRefresh, type Emptiness } from './emptiness'
import { useNewest, watchSubmits } from './latest'
import { mayAskAgain } from './login-gate'
import { onLogin } from './login-offer'
import { retryWhenBack, tellFound } from './lost'

/** What a page of the list is asked with. */
export interface PageRequest {
  /** Counted from 1. */
  page: number
  /** What `cursorOf` tells of the last row, for lists that go on from there; nothing on the first page. */
  cursor: string | number | undefined
}

export interface PagingRules<Row> {
  /** Rows a full page has: a shorter one is the last. Without it only an empty page ends the list. */
  size?: number
  /** Only a first page may end the list by being short, for servers that filter after they have paged. */
  laterPagesMayBeShort?: boolean
  /** The word for an empty first page. */
  empty?: string
  /** What stands under the last row. */
  end?: string
  cursorOf?: (last: Row) => string | number
  /** Tells of a failed page in words of its own. A retry that nobody asked for is silent. */
  tell?: () => unknown
}

type State = 'unstarted' | 'idle' | 'loading' | 'failed' | 'ended'

/** None of its functions rejects. */
export interface PagedList<Row> {
  rows: Ref<Row[]>
  state: Ref<State>
  /** Set when there is no row to show, and why. */
  emptiness: Ref<Emptiness | undefined>
  endText: Ref<string>
  /** The server's note above the list. */
  tip: Ref<string>
  loadMore: () => Promise<void>
  /** The same for a tap below the rows: what an ended login was refused leads to the next login. */
  askAgain: () => void
  /** Asks again for a page that nobody has answered. */
  retryLost: () => Promise<void>
  /** Empties the list and loads its first page. */
  restart: () => Promise<void>
  /** Loads the first page again; the old rows stay until it has arrived. */
  refresh: () => Promise<void>
  /** The same for as many pages as there are, so that the reader keeps the place. */
  renew: () => Promise<void>
  /** The same silently, for a return to the page. */
  renewSilently: () => Promise<void>
  /** Takes out rows that the server has deleted. */
  remove: (isGone: (row: Row) => boolean) => void
}

/** A list that waits for `restart`. It needs no component, only an effect scope. */
export function createPagedList<Row>(
  fetch: (request: PageRequest) => Promise<Rows<Row>>,
  {
    size = 1,
    laterPagesMayBeShort = false,
    empty = 'labeldatanone',
    end = '没有更多了',
    cursorOf,
    tell,
  }: PagingRules<Row>,
): PagedList<Row> {
  const rows: Ref<Row[]> = ref([])
  const state = shallowRef<State>('unstarted')
  const failure = shallowRef<Emptiness>()
  const endText = shallowRef(end)
  const tip = shallowRef('')
  const markNewest = useNewest()
  const firstPage = (): PageRequest => ({ page: 1, cursor: undefined })
  let next = firstPage()
  /** The state before the calls that are on their way. */
  let before = state.value
  let isLost = false

  /** A page, and those after it until they hold as many rows as wanted. `following` is missing at the list's end. */
  async function fetchRows(request: PageRequest, wanted: number): Promise<Rows<Row> & { following?: PageRequest }> {
    const answer = await fetch(request)
    const { page } = request
    const last = answer.rows[answer.rows.length - 1]
    const isFull = (laterPagesMayBeShort && page > 1) || answer.rows.length >= size
    if (!last || !(answer.haveNextPage ?? isFull)) return answer
    const following = { page: page + 1, cursor: cursorOf?.(last) }
    if (answer.rows.length >= wanted) return { ...answer, following }
    const more = await fetchRows(following, wanted - answer.rows.length)
    return { ...more, rows: [...answer.rows, ...more.rows] }
  }

  function take({ page }: PageRequest, answer: Awaited<ReturnType<typeof fetchRows>>) {
    if (page === 1) rows.value = [...answer.rows]
    else rows.value.push(...answer.rows)
    next = answer.following ?? next
    tip.value = answer.tip || tip.value
    endText.value = answer.endText || end
    state.value = answer.following ? 'idle' : 'ended'
  }

  async function load(request: PageRequest, wanted = 0, isSilent = false): Promise<void> {
    const isRenewal = () => request !== next && rows.value.length > 0
    const isOvertaken = watchSubmits()
    const call = fetchRows(request, wanted)
    const isNewest = markNewest(call)
    if (state.value !== 'loading') before = state.value
    state.value = 'loading'
    try {
      const answer = await call
      if (!isNewest()) return
      // It would put back what the reader has just changed.
      if (isSilent && isRenewal() && isOvertaken()) return load(request, wanted, true)
      take(request, answer)
      if (isLost) {
        isLost = false
        tellFound()
      }
    } catch (error) {
      if (!isNewest()) return
      if (isRenewal()) {
        if (!isSilent) tellFailedRefresh(error)
        state.value = before
      } else {
        next = request
        failure.value = emptinessOf(error)
        isLost = isUnanswered(error)
        state.value = 'failed'
        if (!isSilent) tell?.()
      }
    }
  }

  /** Where the list starts anew after a `remove`, it must come to more rows than it has. */
  const loadNext = (isSilent = false) => load(next, next.page === 1 ? rows.value.length + 1 : 0, isSilent)

  async function loadMore() {
    if (state.value === 'idle' || state.value === 'failed') await loadNext()
  }

  const askAgain = () => void (mayAskAgain(failure.value?.tip) && loadMore())

  async function retryLost() {
    if (state.value === 'failed' && isLost) await loadNext(true)
  }

  const refresh = () => load(firstPage())
  const renew = () => load(firstPage(), rows.value.length)
  const renewSilently = () => load(firstPage(), rows.value.length, true)

  function restart() {
    rows.value = []
    tip.value = ''
    return refresh()
  }

  function remove(isGone: (row: Row) => boolean) {
    rows.value = rows.value.filter(row => !isGone(row))
    if (cursorOf) return
    // The rows of all later pages have moved up, perhaps also in an answer that is on its way.
    next = firstPage()
    if (state.value === 'loading') renew()
  }

  const emptiness = computed(() => {
    if (rows.value.length) return undefined
    if (state.value === 'failed') return failure.value
    return state.value === 'ended' ? { word: empty } : undefined
  })

  return {
    rows,
    state,
    emptiness,
    endText,
    tip,
    loadMore,
    askAgain,
    retryLost,
    restart,
    refresh,
    renew,
    renewSilently,
    remove,
  }
}

/** For after a login: what a visitor wasn't shown may be there now. Rows stay, for the reader may have scrolled them. */
const restartIfEmpty = <Row>({ rows, state, restart }: PagedList<Row>) =>
  rows.value.length || state.value === 'unstarted' || restart()

interface Options<Row> extends PagingRules<Row> {
  /** Starts the list anew when this changes; pages of what it was before are dropped. */
  of?: () => unknown
  /** False waits for `restart`. */
  immediate?: boolean
}

/**
 * A list that grows page by page. One request runs at a time. A failed page is asked again by the next
 * `loadMore`, which only a new scroll or a tap may cause.
 */
export function usePagedList<Row>(
  fetch: (request: PageRequest) => Promise<Rows<Row>>,
  { of, immediate = true, ...rules }: Options<Row> = {},
): PagedList<Row> {
  const list = createPagedList(fetch, rules)
  if (immediate) onBeforeMount(list.restart)
  if (of) watch(of, list.restart)
  onLogin(() => restartIfEmpty(list))
  retryWhenBack(list.retryLost)
  return list
}
