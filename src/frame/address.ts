import { webOrigin } from './server/bases'
import { settings } from './settings'

const secrets = /([?&]|%3F|%26)(?:token|uid|mobile|username|t|code|state)(?:=|%3D)[^&#]*?(?=%26|%23|[&#]|$)/gi

/**
 * An address for logs, which nobody opens again: without logins, a partner's token and the codes of an authorisation,
 * wherever they stand in it.
 */
export const withoutSecrets = (address: string) =>
  address
    .replace(secrets, '$1')
    .replace(/([?&])&+/g, '$1')
    .replace(/[?&](?=#|$)/g, '')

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

/** Whether the path of a web address ends like a file's. Web servers have no page there. */
export const isFile = (address: string) =>
  /^(?:(?:https?:)?\/\/[^/]+\/|\/(?![/\\])).*\.[a-z][a-z\d]{1,4}$/i.test(address.split(/[?#]/, 1)[0])

function decoded(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

/**
 * Takes names out of an address's query, as its page reads them. All else stays as it is written: texts and files may
 * hold tokens of their own. `nested` goes through the addresses among the values.
 */
function without(names: RegExp, address: string, nested = (value: string) => value) {
  if (isFile(address)) return address
  return address
    .replace(/([?&])([^=&#]*)(=[^&#]*)?/g, (pair: string, mark: string, name: string, value = '') => {
      // Browsers skip line ends, also those that stood encoded in an address for the app; the router a second "?".
      const read = decoded(name)
        .replace(/[\t\n\r]/g, '')
        .replace(/^\?+/, '')
      if (names.test(read)) return mark === '?' ? mark : ''
      const written = decoded(value.slice(1))
      const left = /^\s*(?:[a-z]+:)?[/\\]/i.test(written) ? nested(written) : written
      return left === written ? pair : `${mark}${name}=${encodeURIComponent(left)}`
    })
    .replace(/^([^?]*\?)&/, '$1')
    .replace(/^([^?]*)\?(?=#|$)/, '$1')
}

const person = /^(?:token|mobile|username)$/i
const session = /^(?:token|uid|mobile|username)$/i
const withoutReader = (address: string, nested?: (address: string) => string) =>
  without(/[?&](?:token|isMiniLogin)=/i.test(decoded(address)) ? session : person, address, nested)

/** An address as it may leave the page: sessions come in by address and must not go out again. A `uid` alone is none. */
export const withoutSession = (address: string) => withoutReader(address, nested => withoutReader(nested))

/** Pages of ours take a login over from the `token` of their query. What outside sites are sent is their own. */
const withoutLogin = (address: string) =>
  isWebAddress(address) && !isOwnSite(address) ? address : without(/^token$/, address)

/** How a sign ends that was encoded for an address or in JSON, also in JSON within JSON. */
const escaped = /(?:%|\\{1,7}u00)([0-7][\da-f])$/i

/** A text as its last reader may see it, however often it was encoded, with the place of each sign in what was written. */
function laidOpen(written: string) {
  const signs: string[] = []
  const places: number[] = []
  for (let place = 0; place < written.length; place++) {
    signs.push(written[place])
    places.push(place)
    let found: RegExpExecArray | null
    while ((found = escaped.exec(signs.slice(-12).join(''))))
      signs.splice(-found[0].length, Infinity, String.fromCharCode(parseInt(found[1], 16)))
    // Browsers skip line ends.
    if (signs[signs.length - 1] < ' ') signs.pop()
    places.length = signs.length
  }
  return { text: signs.join(''), places: [...places, written.length] }
}

/** With its value; in JSON only the name, so that it stays JSON. */
const tokens = /(?:&|(^|[^\w\u0080-\uffff-]))token(?:=[^&#"'\\%\s\u0080-\uffff]*|(?=\\*"\s*:))/gi

/** A link for the app, which opens what it names in ways of its own: no value keeps a token. All else stays as written. */
function withoutTokens(link: string) {
  const { text, places } = laidOpen(link)
  let left = ''
  let rest = 0
  text.replace(tokens, (found, before = '', index: number) => {
    left += link.slice(rest, places[index + before.length])
    rest = places[index + found.length]
    return ''
  })
  return left + link.slice(rest)
}

/**
 * An address that somebody wrote into a link: it must not bring its reader into a stranger's account. An address nested
 * in the query of a web address is judged when it is opened itself.
 */
export function writtenAddress(address: string) {
  // Browsers skip tabs and line ends in an address.
  const trimmed = address.replace(/[\t\n\r]/g, '').trim()
  const isForApp = /^[^/?#a-z]*(?!https?:)[a-z][a-z\d+.-]*:/i.test(trimmed)
  return isForApp ? withoutTokens(trimmed) : withoutLogin(trimmed)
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
