import type { NavigationGuard } from 'vue-router'
import { withoutSession } from '../address'
import { webOrigin } from '../server'

/**
 * A copy of the pages in the app's local package may lack a page that the web site has by now:
 * an address that was redirected to the not-found page is tried there. `base` is the entry's own.
 */
export const tryOnline =
  (base: '' | '/zt'): NavigationGuard =>
  ({ redirectedFrom }) => {
    if (!redirectedFrom) return true
    const { fullPath } = redirectedFrom
    const online = webOrigin + base + fullPath + (fullPath.includes('?') ? '&' : '?') + 'mode=online'
    console.log(withoutSession(online))
    if (!window.isFile) return true
    // A step back to the unknown address would lead here again.
    location.replace(online)
    return false
  }
