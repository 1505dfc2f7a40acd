import { webOrigin } from './server/bases'
import { settings } from './settings'

/** Any letter of a name may be encoded, in a nested address twice: "%74oken" is read as "token" too. */
const spelled = (names: string) =>
  names.replace(/[a-z]/gi, letter => `(?:${letter}|%(?:25)?${letter.charCodeAt(0).toString(16)})`)

/** Removes names from an address's query, and from the addresses nested in it. */
function without(names: string) {
  const inQuery = new RegExp(`([?&])(?:${spelled(names)})=[^&#]*`, 'gi')
  const inEncodedQuery = new RegExp(`(%3F|%26)(?:${spelled(names)})(?:%3D|=).*?(?=%26|%23|&|#|$)`, 'gi')
  return (address: string) =>
    address
      .replace(inEncodedQuery, '$1')
      .replace(inQuery, '$1')
      .replace(/([?&])&+/g, '$1')
      .replace(/[?&](?=#|$)/g, '')
}

const session = 'token|uid|mobile|username'
const removeSession = without(session)
const removePerson = without('mobile|username')
const sessionMark = new RegExp(`(?:[?&]|%3F|%26)${spelled('(?:token|isMiniLogin)')}(?:=|%3D)`, 'i')

/** An address as it may leave the page: sessions come in by address and must not go out again. A `uid` alone is none. */
export const withoutSession = (address: string) => (sessionMark.test(address) ? removeSession : removePerson)(address)

/** An address for logs, which nobody opens again: also without a partner's token and the codes of an authorisation. */
export const withoutSecrets = without(`${session}|t|code|state`)

/** A query value as text: a repeated name gives its first value, a missing one the empty text. */
export function queryText(value: unknown): string {
  const first: unknown = Array.isArray(value) ? value[0] : value
  return typeof first === 'string' ? first : ''
}

/** By host name: the domain may also stand in a stranger's path, query or name. */
export function isOwnSite(address: string) {
  try {
    const { host, hostname } = new URL(address, webOrigin)
    // A host name may end in a dot.
    const isOwnDomain = (domain: string) => `.${hostname.replace(/\.$/, '')}`.endsWith(`.${domain}`)
    return (
      [new URL(webOrigin).host, location.host].includes(host) || settings.ownWebDomains.split(',').some(isOwnDomain)
    )
  } catch {
    return false
  }
}

const isWebAddress = (address: string) => /^(https?:)?\/\//i.test(address)

/**
 * An address that somebody wrote into a link. Pages of ours take a login from their address: a link must not
 * bring its reader into a stranger's account. What outside sites are sent is their own.
 */
export function writtenAddress(address: string) {
  // Browsers skip tabs and line ends in an address.
  const trimmed = address.replace(/[\t\n\r]/g, '').trim()
  const isOutside = isWebAddress(trimmed) && !isOwnSite(trimmed)
  return isOutside || !sessionMark.test(trimmed) ? trimmed : removeSession(trimmed)
}

/** A written address that may be opened: http, https, the app's own scheme or a path of this site. Else the empty text. */
export function safeAddress(address: string) {
  const written = writtenAddress(address)
  // Browsers read "\" as "/".
  if (/^\/(?![/\\])/.test(written) || written.startsWith(settings.appScheme)) return written
  try {
    const { protocol, href } = new URL(written, location.protocol === 'file:' ? 'https://host/' : location.href)
    return isWebAddress(written) && /^https?:$/.test(protocol) ? href : ''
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
