import { writtenAddress } from '@/frame/address'
import { webOrigin } from '@/frame/server'
import { settings } from '@/frame/settings'

/**
 * The address if the web view may show it: TLS and a listed host. Else the empty text.
 * A page of ours gets no login with it.
 */
export function framedAddress(address: string, allowedHosts = settings.webViewAllowedHosts) {
  const hosts = allowedHosts.split(',').map(host => host.trim())
  try {
    const { protocol, host, origin, href } = new URL(writtenAddress(address), webOrigin)
    // The origin of a "blob:" address is that of the page that made it.
    const isOwn = hosts.includes('self') && origin === webOrigin && /^https?:$/.test(protocol)
    return address && (isOwn || (protocol === 'https:' && hosts.includes(host))) ? href : ''
  } catch {
    return ''
  }
}
