import DOMPurify from 'dompurify'
import { writtenAddress } from '../address'
import { wholeAddress } from '../host/whole-address'
import { settings } from '../settings'
import { fitToPage, makeRoomForNumbers, writtenShape } from './fit-to-page'
import { profiles, type MarkupProfile, type Profile } from './profiles'
import { allowedStyle } from './styles'

export type { MarkupProfile }

/** Addresses without a scheme, or with one that opens a page, a call, a mail, the app or a packaged picture. */
const addresses = new RegExp(
  `^(?:(?:https?|tel|mailto|zorbixs?):|${settings.appScheme}|[^a-z]|[a-z+.-]+(?:[^a-z+.:-]|$))`,
  'i',
)

const upTo = (longest: number) => (value: string) => (parseFloat(value) <= longest ? value : '')

/** What is left of an attribute's value. An attribute of which nothing is left is dropped. */
const filters: Record<string, (value: string, profile: Profile) => string> = {
  class: (value, { classes }) =>
    value
      .split(/\s+/)
      .filter(name => classes.includes(name))
      .join(' '),
  style: (value, { styles }) => allowedStyle(value, styles),
  // An id becomes a global and could shadow a script's, such as `wx`. Only the places of video players need one;
  // links within the text find theirs by `data-place`.
  id: value => (value.startsWith('id_') ? value : ''),
  // From the app's local package a bare path leads into the phone's files.
  href: address => wholeAddress(writtenAddress(address)),
  width: upTo(2000),
  height: upTo(2000),
  border: upTo(64),
  size: upTo(64),
}

/** How a list counts, by its `type`. The style sheets set `list-style`, which goes before that attribute. */
const counters: Record<string, string | undefined> = {
  1: 'decimal',
  a: 'lower-alpha',
  A: 'upper-alpha',
  i: 'lower-roman',
  I: 'upper-roman',
}

/** What an allowed element lacks: links that keep our window to themselves, videos that can be started, lists that count. */
function complete(element: Element) {
  if (element.hasAttribute('target')) element.setAttribute('rel', 'noopener noreferrer')
  if (element.matches('video, audio')) element.setAttribute('controls', '')
  const counter = counters[element.getAttribute('type') ?? '']
  if (counter && element instanceof HTMLElement) element.style.listStyleType = counter
  if (element instanceof HTMLOListElement) makeRoomForNumbers(element)
}

/** Sets the sanitiser up for a profile and gives its options. */
function rulesOf(name: MarkupProfile) {
  const profile: Profile = profiles[name]
  DOMPurify.removeAllHooks()
  DOMPurify.addHook('uponSanitizeAttribute', (element, { attrName, attrValue }) => {
    if (attrName === 'id' || attrName === 'name') element.setAttribute('data-place', attrValue)
  })
  DOMPurify.addHook('afterSanitizeAttributes', element => {
    const isShown = element instanceof HTMLImageElement || element instanceof HTMLVideoElement
    const shape = isShown ? writtenShape(element) : undefined
    for (const [attribute, filter] of Object.entries(filters)) {
      const written = element.getAttribute(attribute)
      if (written === null) continue
      const allowed = filter(written, profile)
      if (allowed) element.setAttribute(attribute, allowed)
      else element.removeAttribute(attribute)
    }
    complete(element)
    if (isShown) fitToPage(element, shape)
  })
  return {
    ALLOWED_TAGS: profile.tags,
    ALLOWED_ATTR: profile.attributes,
    ALLOW_DATA_ATTR: false,
    ALLOWED_URI_REGEXP: addresses,
    // Texts: what stands before a colon is no scheme.
    ADD_URI_SAFE_ATTR: ['data-desc', 'data-place'],
  }
}

/** The only way for a string to become markup. */
export const sanitise = (markup: string, profile: MarkupProfile) => DOMPurify.sanitize(markup, rulesOf(profile))

/** The same as nodes, to be prepared before they enter a page: until then none of their pictures loads. */
export const sanitiseToNodes = (markup: string, profile: MarkupProfile) =>
  DOMPurify.sanitize(markup, { ...rulesOf(profile), RETURN_DOM_FRAGMENT: true }) ?? document.createDocumentFragment()

/** The same part by part, for long texts whose first screen doesn't wait for the last. */
export function* sanitiseInParts(markup: string, profile: MarkupProfile, elements: number) {
  // A document that is never shown: nothing in it runs or loads.
  const { body } = new DOMParser().parseFromString(markup, 'text/html')
  while (body.hasChildNodes()) {
    const part = body.ownerDocument.createElement('body')
    part.append(...[...body.childNodes].slice(0, elements))
    yield (
      DOMPurify.sanitize(part, { ...rulesOf(profile), RETURN_DOM_FRAGMENT: true }) ?? document.createDocumentFragment()
    )
  }
}
