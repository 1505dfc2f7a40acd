import { safeAddress } from '@/frame/address'
import { goTo, openInNewView } from '@/frame/page'
import { webOrigin } from '@/frame/server'
import { settings } from '@/frame/settings'

/** By host name: the domain may also stand in a stranger's path, query or name. */
export function isOwnAddress(address: string) {
  const safe = safeAddress(address)
  if (!safe) return false
  const { origin, hostname } = new URL(safe, webOrigin)
  return origin === webOrigin || settings.ownWebDomains.split(',').some(domain => `.${hostname}`.endsWith(`.${domain}`))
}

/** The app opens an address of our own in a new view. Any other takes the page's place. */
export const goNext = (address: string) => (isOwnAddress(address) ? openInNewView(address) : goTo(address))
