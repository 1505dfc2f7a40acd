import { provide, shallowReactive, watch } from 'vue'
import { routeLocationKey, useRouter, type RouteLocationNormalizedLoaded } from 'vue-router'

/** Makes `useRoute()` in a page give that page's own route, also while it is cached behind another page. */
export function provideOwnRoute(keyOf: (route: RouteLocationNormalizedLoaded) => string) {
  const { currentRoute } = useRouter()
  const key = keyOf(currentRoute.value)
  const own = shallowReactive({ ...currentRoute.value })
  watch(
    currentRoute,
    route => {
      // An unchanged address keeps its objects, so that watchers of the query stay quiet on a return.
      if (keyOf(route) === key && route.fullPath !== own.fullPath) Object.assign(own, route)
    },
    { flush: 'sync' },
  )
  provide(routeLocationKey, own)
}
