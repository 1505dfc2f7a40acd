import type { NavigationGuard } from 'vue-router'
import { webOrigin } from '../server'
import { settings } from '../settings'

/** A link that opens the app works on the app's own host only: on the web site, iPhones are led on. */
export const leadLinkedIphoneOn: NavigationGuard = ({ query }) => {
  if (!window.isIOS || !query.linkId || location.host !== new URL(webOrigin).host) return true
  location.replace(settings.linkedIosPage)
  return false
}
