import {
  createRouter,
  createWebHashHistory,
  createWebHistory,
  type Router,
  type RouteRecordRaw,
  type RouterScrollBehavior,
} from 'vue-router'
import { withoutSession } from '../address'
import { setEntryRouter } from '../page/go-to'
import { isSamePage } from '../page/page-key'
import { announcePageChange } from '../page/page-life'
import { scrollToPlace } from '../page/scroll-to-place'
import { noConnection } from '../server'
import { messageBox } from '../ui/message-box'
import { toast } from '../ui/toast'
import { growRouter } from './growing-router'
import './lost-modules'
import { untilPageStands } from './page-change'

declare module 'vue-router' {
  interface RouteMeta {
    /** Stays alive when the reader leaves it, and comes back at its old place. */
    keepAlive?: boolean
    title?: string
    transitionName?: 'slide-left' | 'slide-right' | 'turn'
  }
}

/** Layers in the hash and `changeQuery` are no change of page. */
const scrollBehavior: RouterScrollBehavior = async (to, from, saved) => {
  if (isSamePage(to, from)) return false
  const place = saved && to.meta.keepAlive ? saved : { left: 0, top: 1 }
  await untilPageStands(place.top)
  const end = document.body.scrollHeight - window.innerHeight
  // Pages open at 1 px, or 1.14, also where nothing scrolls.
  if (place !== saved || place.top <= Math.max(end, 2)) return place
  // The rows of a page that wasn't cached are still to come.
  scrollToPlace(document.body, -place.top)
  return false
}

/** The app's local package is opened by its files. There a page's address stands behind a "#". */
const isPackaged = /^file:.*\/(zt)?index\.html$/i.test(location.protocol + location.pathname)

export const createEntryRouter = (routes: RouteRecordRaw[], base = '') =>
  growRouter(
    known => {
      const history = isPackaged ? createWebHashHistory() : createWebHistory(base)
      return createRouter({ history, routes: known, linkActiveClass: 'active', scrollBehavior })
    },
    routes,
    () => (isPackaged ? location.hash.slice(1) : location.pathname.slice(base.length)) || '/',
  )

const historyPosition = (): number => history.state?.position ?? 0

/** Tells each page where the reader came from, and the layout which way to slide. */
export function setupRouter(router: Router) {
  setEntryRouter(router)
  let shownPosition: number | undefined

  router.beforeEach((to, from) => {
    if (isSamePage(to, from)) return void (to.meta.transitionName = from.meta.transitionName)
    localStorage.setItem('returnPage', withoutSession(from.fullPath))
    if (shownPosition === undefined) return
    // A step in history has moved the position already; a new page moves it only afterwards.
    to.meta.transitionName = historyPosition() < shownPosition ? 'slide-right' : 'slide-left'
  })
  router.afterEach((to, from, failure) => {
    if (!failure && !isSamePage(to, from)) announcePageChange()
    shownPosition = historyPosition()
  })
  const lost = new Set<string>()
  router.onError(async (error, to) => {
    console.error(error)
    if (shownPosition === undefined) {
      // Without a first page there is nothing to go on with.
      await messageBox({ message: noConnection, confirmButtonText: '重新加载' })
      return location.reload()
    }
    // A release may have taken the module away: only a new document names the present ones.
    // The local package has no other.
    if (lost.has(to.path) && navigator.onLine && !isPackaged) return location.assign(router.resolve(to).href)
    lost.add(to.path)
    toast(noConnection)
  })
}
