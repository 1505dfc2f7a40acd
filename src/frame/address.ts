import { settings } from './settings'

const session = '(?:token|uid|mobile|username)'
const inQuery = new RegExp(`([?&])${session}=[^&#]*`, 'gi')
const inEncodedQuery = new RegExp(`(%3F|%26)${session}%3D.*?(?=%26|%23|&|#|$)`, 'gi')

/** An address as it may leave the page: sessions come in by address and must not go out again. */
export const withoutSession = (address: string) =>
  address
    .replace(inEncodedQuery, '$1')
    .replace(inQuery, '$1')
    .replace(/([?&])&+/g, '$1')
    .replace(/[?&](?=#|$)/g, '')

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
