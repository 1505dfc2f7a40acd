import DOMPurify, { type Config } from 'dompurify'
import { settings } from '../settings'

const inline = ['b', 'strong', 'i', 'em', 'u', 's', 'span', 'font', 'br', 'sub', 'sup']
const blocks = [
  'p',
  'div',
  'section',
  'article',
  'header',
  'footer',
  'h1',
  'h2',
  'h3',
  'h4',
  'h5',
  'h6',
  'blockquote',
  'pre',
  'code',
  'ul',
  'ol',
  'li',
  'dl',
  'dt',
  'dd',
  'hr',
  'a',
  'img',
  'figure',
  'figcaption',
  'table',
  'thead',
  'tbody',
  'tfoot',
  'tr',
  'th',
  'td',
  'caption',
  'colgroup',
  'col',
]
const attributes = [
  'class',
  'style',
  'title',
  'href',
  'target',
  'src',
  'alt',
  'width',
  'height',
  'color',
  'size',
  'align',
  'colspan',
  'rowspan',
]

/**
 * What markup from servers and readers may hold, by where it stands.
 * `title`: marks inside a line. `document`: agreements, notices, help. `article`: what riders write,
 * whose classes and data the article pages work with.
 */
const profiles = {
  title: { ALLOWED_TAGS: inline, ALLOWED_ATTR: ['class', 'style', 'color'], ALLOW_DATA_ATTR: false },
  document: { ALLOWED_TAGS: [...inline, ...blocks], ALLOWED_ATTR: attributes, ALLOW_DATA_ATTR: false },
  article: {
    ALLOWED_TAGS: [...inline, ...blocks, 'video', 'source', 'zorbel-article'],
    ALLOWED_ATTR: [...attributes, 'data', 'id', 'poster', 'controls', 'playsinline', 'webkit-playsinline', 'preload'],
    ALLOW_DATA_ATTR: true,
  },
} satisfies Record<string, Config>

export type MarkupProfile = keyof typeof profiles

/** Addresses without a scheme, or with one that opens a page, a call, a mail, the app or a packaged picture. */
const addresses = new RegExp(
  `^(?:(?:https?|tel|mailto|zorbix):|${settings.appScheme}|[^a-z]|[a-z+.-]+(?:[^a-z+.:-]|$))`,
  'i',
)

DOMPurify.addHook('afterSanitizeAttributes', element => {
  if (element.getAttribute('target') === '_blank') element.setAttribute('rel', 'noopener noreferrer')
  // A style may arrange its own text, not lay it over the page.
  if (element instanceof HTMLElement && element.style.position) element.style.position = ''
})

const rulesOf = (profile: MarkupProfile) => ({ ...profiles[profile], ALLOWED_URI_REGEXP: addresses })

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
