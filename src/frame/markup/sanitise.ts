import DOMPurify from 'dompurify'
import { writtenAddress } from '../address'
import { settings } from '../settings'
import { profiles, type MarkupProfile, type Profile } from './profiles'
import { allowedStyle } from './styles'

export type { MarkupProfile }

/** Addresses without a scheme, or with one that opens a page, a call, a mail, the app or a packaged picture. */
const addresses = new RegExp(
  `^(?:(?:https?|tel|mailto|zorbixs?):|${settings.appScheme}|[^a-z]|[a-z+.-]+(?:[^a-z+.:-]|$))`,
  'i',
)

const size = (value: string) => (parseFloat(value) <= 2000 ? value : '')

/** What is left of an attribute's value. An attribute of which nothing is left is dropped. */
const filters: Record<string, (value: string, profile: Profile) => string> = {
  class: (value, { classes }) =>
    value
      .split(/\s+/)
      .filter(name => classes.includes(name))
      .join(' '),
  style: (value, { styles }) => allowedStyle(value, styles),
  // An id becomes a global and could shadow a script's, such as `wx`. Only the places of video players need one.
  id: value => (value.startsWith('id_') ? value : ''),
  href: writtenAddress,
  width: size,
  height: size,
}

/** Sets the sanitiser up for a profile and gives its options. */
function rulesOf(name: MarkupProfile) {
  const profile: Profile = profiles[name]
  DOMPurify.removeAllHooks()
  DOMPurify.addHook('afterSanitizeAttributes', element => {
    if (element.getAttribute('target') === '_blank') element.setAttribute('rel', 'noopener noreferrer')
    for (const [attribute, filter] of Object.entries(filters)) {
      const written = element.getAttribute(attribute)
      if (written === null) continue
      const allowed = filter(written, profile)
      if (allowed) element.setAttribute(attribute, allowed)
      else element.removeAttribute(attribute)
    }
  })
  return {
    ALLOWED_TAGS: profile.tags,
    ALLOWED_ATTR: profile.attributes,
    ALLOW_DATA_ATTR: Boolean(profile.hasDataAttributes),
    ALLOWED_URI_REGEXP: addresses,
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
