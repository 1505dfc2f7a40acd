import { settings } from './settings'

/** Removes names from an address's query, and from the addresses nested in it. */
function without(names: string) {
  const inQuery = new RegExp(`([?&])(?:${names})=[^&#]*`, 'gi')
  const inEncodedQuery = new RegExp(`(%3F|%26)(?:${names})(?:%3D|=).*?(?=%26|%23|&|#|$)`, 'gi')
  return (address: string) =>
    address
      .replace(inEncodedQuery, '$1')
      .replace(inQuery, '$1')
      .replace(/([?&])&+/g, '$1')
      .replace(/[?&](?=#|$)/g, '')
}

const session = 'token|uid|mobile|username'

/** An address as it may leave the page: sessions come in by address and must not go out again. */
export const withoutSession = without(session)

/** An address for logs, which nobody opens again: also without a partner's token and the codes of an authorisation. */
export const withoutSecrets = without(`${session}|t|code|state`)

/** A query value as text: a repeated name gives its first value, a missing one the empty text. */
export function queryText(value: unknown): string {
  const first: unknown = Array.isArray(value) ? value[0] : value
  return typeof first === 'string' ? first : ''
}

/** An address that may be opened: http, https, the app's own scheme or a path of this site. Else the empty text. */
export function safeAddress(address: string) {
  // Browsers skip tabs and line ends in an address, and read "\" as "/".
  const trimmed = address.replace(/[\t\n\r]/g, '').trim()
  if (/^\/(?![/\\])/.test(trimmed) || trimmed.startsWith(settings.appScheme)) return trimmed
  try {
    const { protocol, href } = new URL(trimmed, location.protocol === 'file:' ? 'https://host/' : location.href)
    return /^(https?:)?\/\//i.test(trimmed) && /^https?:$/.test(protocol) ? href : ''
  } catch {
    return ''
  }
}

/** An address with more in its query. Values are encoded; empty ones are left out. */
export function withQuery(address: string, query: Record<string, string | number | undefined>) {
  const [, path, hash = ''] = /^([^#]*)(#.*)?$/s.exec(address) ?? []
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined && value !== '')
    .map(([name, value]) => `${name}=${encodeURIComponent(value ?? '')}`)
  return pairs.length ? path + (path.includes('?') ? '&' : '?') + pairs.join('&') + hash : address
}
