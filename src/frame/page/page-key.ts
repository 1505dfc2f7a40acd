import { stringifyQuery, useRoute, useRouter, type LocationQueryRaw, type RouteLocationNormalized } from 'vue-router'

type Address = Pick<RouteLocationNormalized, 'path' | 'query'>

/** The same text however the query was encoded. */
const textOf = ({ path, query }: Address) => `${path}?${stringifyQuery(query)}`

/** Keys of the addresses that pages have moved to or from. */
const moved = new Map<string, string>()
let vacated = 0

/** A page is its path and query. Layers in the hash don't make it another page. */
export const pageKeyOf = (address: Address) => moved.get(textOf(address)) ?? textOf(address)

export const isSamePage = (to: RouteLocationNormalized, from: RouteLocationNormalized) =>
  from.matched.length > 0 && pageKeyOf(to) === pageKeyOf(from)

/** Changes values in the page's query without making it another page. `undefined` removes a value. */
export function useQueryChange() {
  const route = useRoute()
  const router = useRouter()

  return async function changeQuery(changes: LocationQueryRaw) {
    const key = pageKeyOf(route)
    const [from, to] = [textOf(route), router.resolve({ path: route.path, query: { ...route.query, ...changes } })]
    const target = router.resolve(to.fullPath + route.hash)
    if (key !== pageKeyOf(router.currentRoute.value) || textOf(target) === from) return
    moved.set(textOf(target), key)
    const failure = await router.replace(target.fullPath)
    // Opening the old address again is another page.
    if (!failure) moved.set(from, `${from}#${++vacated}`)
  }
}

/** Names the visit of a page: a reload and a step back to it find the same name, opening it again makes another one. */
export function visitKey(): string {
  if (!history.state?.visit) history.replaceState({ ...history.state, visit: Date.now().toString(36) }, '')
  return history.state.visit
}
