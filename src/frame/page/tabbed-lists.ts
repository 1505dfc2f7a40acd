import { effectScope, onMounted, onScopeDispose, shallowRef, watch } from 'vue'
import type { Rows } from '../server'
import { onLogin } from './login-offer'
import { retryWhenBack } from './lost'
import { createPagedList, type PagedList, type PageRequest, type PagingRules } from './paged-list'

/**
 * One list for each tab, loaded when its tab is first shown and kept while another one is.
 * `shown` goes into `<PagedList :of>`.
 */
export function useTabbedLists<Tab extends string | number, Row>(
  tab: () => Tab,
  fetch: (tab: Tab, request: PageRequest) => Promise<Rows<Row>>,
  rules: PagingRules<Row> | ((tab: Tab) => PagingRules<Row>) = {},
) {
  const lists = new Map<Tab, PagedList<Row>>()
  const scope = effectScope(true)
  onScopeDispose(() => scope.stop())

  function listOf(name: Tab) {
    const create = () =>
      createPagedList(request => fetch(name, request), typeof rules === 'function' ? rules(name) : rules)
    const list = lists.get(name) ?? scope.run(create) ?? create()
    lists.set(name, list)
    return list
  }

  const shown = shallowRef(listOf(tab()))

  async function show() {
    shown.value = listOf(tab())
    if (shown.value.state.value === 'unstarted') await shown.value.restart()
  }
  onMounted(show)
  watch(tab, show)
  retryWhenBack(() => shown.value.retryLost())
  onLogin(() => {
    // Rows stay, for the reader may have scrolled them.
    lists.forEach((list, name) => list.rows.value.length || lists.delete(name))
    return show()
  })

  return {
    shown,
    /** After a change that may move rows between tabs: the shown list refreshes in place, the others when shown. */
    refresh() {
      shown.value = listOf(tab())
      lists.clear()
      lists.set(tab(), shown.value)
      return shown.value.refresh()
    },
    /** After a change of what all tabs list, such as the search text. */
    restart() {
      lists.clear()
      return show()
    },
  }
}
