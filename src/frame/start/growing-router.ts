import type { Router, RouteRecordRaw } from 'vue-router'

const isAt = (address: string) => {
  const parts = address.split('/')
  return ({ path }: RouteRecordRaw) => {
    const pattern = path.split('/')
    return (
      pattern.length === parts.length && pattern.every((part, index) => part === parts[index] || part.startsWith(':'))
    )
  }
}

/**
 * The page's module is on its way while the host tells who the reader is. Asked for sooner, it would hold up
 * the load event that the program starts with. Whatever is wrong with it shows when the page is opened.
 */
function fetchOnceLoaded({ component }: RouteRecordRaw) {
  const load: unknown = component
  const fetch = () => typeof load === 'function' && load().catch(() => {})
  if (document.readyState === 'complete') fetch()
  else window.addEventListener('load', fetch, { once: true })
}

const atATime = 30

/**
 * A router needs an eighth of a second on a cheap phone to learn hundreds of addresses. It starts with the
 * page that is opened, and learns the others once that one stands, or at once when anyone asks for a way.
 */
export function growRouter(
  create: (routes: RouteRecordRaw[]) => Router,
  routes: RouteRecordRaw[],
  address: string,
): Router {
  const layout = routes.find(({ children }) => children)
  const pages = layout?.children ?? routes
  const first = pages.find(isAt(address))
  if (first) fetchOnceLoaded(first)
  // A guard of the page may lead elsewhere.
  if (!first || first.beforeEnter || !layout?.name) return create(routes)

  const { name } = layout
  const router = create(routes.map(route => (route === layout ? { ...layout, children: [first] } : route)))
  const unknown = pages.filter(page => page !== first)

  function learn(count = unknown.length) {
    unknown.splice(0, count).forEach(page => router.addRoute(name, page))
  }
  function learnOn() {
    setTimeout(() => {
      learn(atATime)
      if (unknown.length) learnOn()
    })
  }
  for (const way of ['resolve', 'push', 'replace'] as const) {
    const find = router[way]
    Object.assign(router, {
      [way]: (...values: unknown[]) => {
        learn()
        return Reflect.apply(find, router, values)
      },
    })
  }
  router.isReady().then(learnOn, learnOn)
  return router
}
