import { computed, shallowReactive, shallowRef, watch } from 'vue'
import {
  createPagedList,
  holdView,
  retryWhenBack,
  usePageTimers,
  type PagedListState,
  type PageRequest,
} from '@/frame/page'
import { ifRefused, type Rows } from '@/frame/server'

interface PagedGroup<Group, Row> {
  group: Group
  list: PagedListState<Row>
}

/** Milliseconds between the first requests of two groups. */
const stagger = 200

/**
 * One list for each group of a page. The first pages are asked for one after another, as soon as the groups are
 * known and only while the page is open. A list has more while its answer's `haveNextPage` says so.
 */
export function usePagedGroups<Group, Row>(
  groups: () => Group[] | undefined,
  fetch: (group: Group, request: PageRequest) => Promise<Rows<Row>>,
) {
  const { after } = usePageTimers()
  const all = shallowRef<PagedGroup<Group, Row>[]>([])
  const answered = shallowReactive<PagedGroup<Group, Row>[]>([])

  /** A refused first page leaves its group without rows. */
  function fetchPage(group: Group, request: PageRequest) {
    const page = fetch(group, request)
    return request.page > 1 ? page : page.catch(ifRefused((): Rows<Row> => ({ rows: [] })))
  }

  async function start(entry: PagedGroup<Group, Row>) {
    await entry.list.restart()
    if (all.value.includes(entry)) answered.push(entry)
  }

  watch(
    groups,
    (known = [], _, onCleanup) => {
      answered.length = 0
      all.value = known.map(group => ({ group, list: createPagedList(request => fetchPage(group, request), {}) }))
      const stops = all.value.map((entry, index) => after(index * stagger, () => start(entry)))
      onCleanup(() => stops.forEach(stop => stop()))
    },
    { immediate: true },
  )

  retryWhenBack(() => {
    const lost = all.value.filter(({ list }) => list.state.value === 'failed')
    // Their rows come in above what is being read.
    if (lost.length) holdView()
    lost.forEach(({ list }) => list.retryLost())
  })

  return {
    /** In the order of the groups. */
    all,
    /** The groups that have rows or a loss to show, in the order in which their first pages came. */
    arrived: computed(() => answered.filter(({ list }) => list.rows.value.length || list.state.value !== 'ended')),
  }
}
