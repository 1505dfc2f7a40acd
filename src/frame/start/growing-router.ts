import type { RouteLocationRaw, Router, RouteRecordRaw } from 'vue-router'

const isAt = (address: string) => {
  const parts = address.split(/[?#]/)[0].split('/')
  return ({ path }: RouteRecordRaw) => {
    const pattern = path.split('/').filter((part, index) => index < parts.length || !part.endsWith('?'))
    // As for the router, an empty part is no parameter.
    const fits = (part: string, index: number) => (part.startsWith(':') ? parts[index] : part === parts[index])
    return pattern.length === parts.length && pattern.every(fits)
  }
}

function isMeantBy(way: RouteLocationRaw) {
  if (typeof way === 'string') return isAt(way)
  return (page: RouteRecordRaw) => (way.path ? isAt(way.path)(page) : 'name' in way && way.name === page.name)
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

/**
 * A router needs an eighth of a second on a cheap phone to learn hundreds of addresses, and a visit sees a handful.
 * This one learns a page when it is asked for the way there, and all of them only when it isn't sure what is meant.
 */
export function growRouter(
  create: (routes: RouteRecordRaw[]) => Router,
  routes: RouteRecordRaw[],
  ownAddress: () => string,
): Router {
  const layout = routes.find(({ children }) => children)
  const pages = layout?.children ?? routes
  const first = pages.find(isAt(ownAddress()))
  if (first) fetchOnceLoaded(first)
  if (!layout?.name) return create(routes)

  const { name } = layout
  const unknown = new Set(pages)

  function learn(way: RouteLocationRaw) {
    // Only another query or hash: the page on screen is known.
    if (typeof way !== 'string' && !way.path && !('name' in way)) return
    const meant = pages.filter(isMeantBy(way))
    // A guard or a redirect may lead anywhere.
    const isSure = meant.length && !meant.some(page => page.beforeEnter || page.redirect)
    for (const page of isSure ? meant : pages) if (unknown.delete(page)) router.addRoute(name, page)
  }

  // History may hold pages of an earlier document. This listener comes before the router's own.
  window.addEventListener('popstate', () => learn(ownAddress()))
  const router = create(routes.map(route => (route === layout ? { ...layout, children: [] } : route)))
  for (const ask of ['resolve', 'push', 'replace'] as const) {
    const answer = router[ask]
    Object.assign(router, {
      [ask]: (way: RouteLocationRaw, ...more: unknown[]) => {
        learn(way)
        return Reflect.apply(answer, router, [way, ...more])
      },
    })
  }
  learn(ownAddress())
  return router
}
