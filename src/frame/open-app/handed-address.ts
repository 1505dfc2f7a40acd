import { queryText, writtenAddress } from '../address'
import { webOrigin } from '../server'
import { settings } from '../settings'

const knownHosts = [new URL(webOrigin).host, ...settings.downloadHosts.split(',')]

/** An address that a link hands over in its query. It counts only when it leads to a host we know. */
export function handedAddress(value: unknown) {
  const text = queryText(value)
  try {
    // Some links encode it twice.
    const { protocol, host, href } = new URL(/^https?%3A/i.test(text) ? decodeURIComponent(text) : text)
    return /^https?:$/.test(protocol) && knownHosts.includes(host) ? writtenAddress(href) : ''
  } catch {
    return ''
  }
}
