import type { Router } from 'vue-router'
import { safeAddress } from '../address'
import { AppCall } from '../host'
import { openAppOrDownload } from '../open-app'
import { webOrigin } from '../server'

let router: Router | undefined

/** The entry's router, for functions that run outside of components. */
export const useEntryRouter = (entryRouter: Router) => (router = entryRouter)

const campaignBase = '/zt'
const isCampaign = (path: string) => /^\/zt([/?#]|$)/.test(path)

/** The path of an address on this site, whether it is written with its origin or without. */
const ownPath = (address: string) => {
  const origin = [webOrigin, location.origin].find(own => own !== 'null' && address.startsWith(own + '/'))
  return origin ? address.slice(origin.length) : address
}

/** No table holds the page: the host may know it, a browser's reader needs the app. */
function goToAppPage(path: string) {
  if (window.isClient) AppCall.navigate({ type: 'url_router_link', jumpUrl: webOrigin + path })
  else openAppOrDownload()
}

/**
 * Leads anywhere: to a page of this entry, of the other one, of the app alone, or to an outside address.
 * Targets are written as paths with their query; what may not be opened is ignored.
 */
export async function goTo(target: string, { replace = false } = {}) {
  const address = ownPath(safeAddress(target))
  if (!address) return
  const isOwn = address.startsWith('/')
  const inCampaign = router?.options.history.base === campaignBase
  if (!router || !isOwn || inCampaign !== isCampaign(address)) {
    const whole = isOwn && location.protocol === 'file:' ? webOrigin + address : address
    return replace ? location.replace(whole) : location.assign(whole)
  }
  const path = inCampaign ? address.slice(campaignBase.length).replace(/^(?!\/)/, '/') : address
  const { matched, params } = router.resolve(path)
  if (!matched.length || 'pathMatch' in params) return goToAppPage(address)
  // The router tells the reader when a page can't be had.
  await router[replace ? 'replace' : 'push'](path).catch(() => {})
}

/** Whether a page of ours lies before this one. One of the other entry leaves only its mark as the referrer. */
export const hasOwnPast = () =>
  Boolean(history.state?.back) || (history.length > 1 && document.referrer.startsWith(location.origin + '/'))

/** One step back; to the home page when the visit began here. */
export function goBack(steps = 1) {
  if (router && hasOwnPast() && history.state.position >= steps) router.go(-steps)
  else goTo('/home', { replace: true })
}
