import type { Router } from 'vue-router'
import { isFile, safeAddress } from '../address'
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

function loadDocument(address: string, replace: boolean) {
  const whole = address.startsWith('/') && location.protocol === 'file:' ? webOrigin + address : address
  if (replace) location.replace(whole)
  else location.assign(whole)
}

/** What `goTo` and `goBack` come to: 'stayed' when the page can't be had. */
type Way = 'stayed' | void

/**
 * Leads anywhere: to a page of this entry, of the other one, of the app alone, or to an outside address.
 * Targets are written as paths with their query; what may not be opened is ignored.
 */
export async function goTo(target: string, { replace = false } = {}): Promise<Way> {
  const address = ownPath(safeAddress(target))
  if (!address) return undefined
  const isOwn = address.startsWith('/')
  const inCampaign = router?.options.history.base === campaignBase || location.pathname.endsWith('/ztIndex.html')
  if (!router || !isOwn || inCampaign !== isCampaign(address)) return void loadDocument(address, replace)
  const path = inCampaign ? address.slice(campaignBase.length).replace(/^(?!\/)/, '/') : address
  const { matched, params } = router.resolve(path)
  const isUnknown = !matched.length || 'pathMatch' in params
  if (isUnknown) return void (isFile(address) ? loadDocument(address, replace) : goToAppPage(address))
  // The router tells the reader when a page can't be had.
  return router[replace ? 'replace' : 'push'](path).then(
    failure => failure && 'stayed',
    () => 'stayed',
  )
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

/** Ends when the page has changed, or can't be had. */
export const stepBack = ({ afterEach, onError, go }: Router, steps: number) =>
  new Promise<Way>(resolve => {
    const stopListening = [afterEach((_to, _from, failure) => end(failure && 'stayed')), onError(() => end('stayed'))]
    function end(way: Way) {
      stopListening.forEach(stop => stop())
      resolve(way)
    }
    go(-steps)
  })

/** The host needs a moment. A second tap meanwhile would close the view below, too. */
function closeHostView() {
  AppCall.close()
  return new Promise<undefined>(resolve => setTimeout(resolve, 1000))
}

/** Leaves the page by a step back. Where the visit began, the app closes the view and a browser opens the home page. */
export async function goBack(steps = 1): Promise<Way> {
  if (router && hasOwnPast() && history.state.position >= steps) return stepBack(router, steps)
  return window.isClient ? closeHostView() : goTo('/home', { replace: true })
}

/** Closes the host's view, whatever pages it has shown before. A browser steps back. */
export const closeView = () => (window.isClient ? closeHostView() : goBack())
