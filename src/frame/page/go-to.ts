import type { Router } from 'vue-router'
import { safeAddress } from '../address'
import { AppCall } from '../host'
import { openAppOrDownload } from '../open-app'
import { webOrigin } from '../server'

let router: Router | undefined

/** The entry's router, for functions that run outside of components. */
export const setEntryRouter = (entryRouter: Router) => (router = entryRouter)

const campaignBase = '/zt'
const isCampaign = (path: string) => /^\/zt([/?#]|$)/.test(path)

/** The path of an address on this site, whether it is written with its origin or without. */
const ownPath = (address: string) => {
  const origin = [webOrigin, location.origin].find(own => own !== 'null' && address.startsWith(own + '/'))
  return origin ? address.slice(origin.length) : address
}

/** Asks the host to open a path of this site, or an outside address, in a view of its own. */
function askHostToOpen(address: string, urlParam?: object) {
  const jumpUrl = address.startsWith('/') ? webOrigin + address : address
  AppCall.navigate({ type: 'url_router_link', jumpUrl, ...(urlParam && { urlParam }) })
}

/** No table holds the page: the host may know it, a browser's reader needs the app. */
const goToAppPage = (path: string) => (window.isClient ? askHostToOpen(path) : openAppOrDownload())

const isPlainFile = (address: string) => /\.[a-z][a-z\d]{1,4}$/i.test(address.split(/[?#]/)[0])

function loadDocument(address: string, replace: boolean) {
  const whole = address.startsWith('/') && location.protocol === 'file:' ? webOrigin + address : address
  if (replace) location.replace(whole)
  else location.assign(whole)
}

/**
 * Leads anywhere: to a page of this entry, of the other one, of the app alone, or to an outside address.
 * Targets are written as paths with their query; what may not be opened is ignored.
 */
export async function goTo(target: string, { replace = false } = {}) {
  const address = ownPath(safeAddress(target))
  if (!address) return
  const isOwn = address.startsWith('/')
  const inCampaign = router?.options.history.base === campaignBase || location.pathname.endsWith('/ztIndex.html')
  if (!router || !isOwn || inCampaign !== isCampaign(address)) return loadDocument(address, replace)
  const path = inCampaign ? address.slice(campaignBase.length).replace(/^(?!\/)/, '/') : address
  const { matched, params } = router.resolve(path)
  const isUnknown = !matched.length || 'pathMatch' in params
  if (isUnknown) return isPlainFile(address) ? loadDocument(address, replace) : goToAppPage(address)
  // The router tells the reader when a page can't be had.
  await router[replace ? 'replace' : 'push'](path).catch(() => {})
}

/** Opens a page in a new view of the host, with `urlParam` for the host's own screens. In a browser it is `goTo`. */
export function openInNewView(target: string, urlParam?: object) {
  const address = safeAddress(target)
  if (!window.isClient) goTo(address)
  else if (address) askHostToOpen(address, urlParam)
}

/** Whether a page of ours lies before this one. One of the other entry leaves only its mark as the referrer. */
export const hasOwnPast = () =>
  Boolean(history.state?.back) || (history.length > 1 && document.referrer.startsWith(location.origin + '/'))

/** Leaves the page by a step back. Where the visit began, the app closes the view and a browser opens the home page. */
export function goBack(steps = 1) {
  if (router && hasOwnPast() && history.state.position >= steps) router.go(-steps)
  else if (window.isClient) AppCall.close()
  else goTo('/home', { replace: true })
}

/** Closes the host's view, whatever pages it has shown before. A browser steps back. */
export const closeView = () => (window.isClient ? void AppCall.close() : goBack())
