import { webOrigin } from '../server'
import { settings } from '../settings'

const webHost = new URL(webOrigin).host

/** Carries the link's id; both kinds of address take it over from the one that the service offers. */
const queryOf = (address: string) => address.split('?')[1] ?? ''

/** What Android opens: the app by its scheme. */
export const schemeWakeUp = (offered: string) => `${settings.appScheme}${settings.appDeepLinkHost}/?${queryOf(offered)}`

/** What other phones open: the page itself, on the host whose addresses belong to the app. */
export function linkWakeUp(offered: string, page: string) {
  const query = queryOf(offered)
  const linked = page.includes('_linkid_') ? page : (page + (page.includes('?') ? '&' : '?')).replace(query, '') + query
  const onAppHost = linked.includes('/zt/') ? linked : linked.replace(/\/\/[^/]*/, `//${settings.appLinkHost}`)
  // The app has no page for its own download.
  return onAppHost.replace(`${settings.appLinkHost}/download`, `${webHost}/download`)
}
