import { layoutStyles, markStyles, type StyleRules } from './styles'

export interface Profile {
  tags: string[]
  attributes: string[]
  /** Any other class could be one of the page's own, such as that of a mask. */
  classes: string[]
  styles: StyleRules
}

const names = (text: string) => text.trim().split(/\s+/)

const inline = names('b strong i em u s del ins strike mark small big q span font br sub sup ruby rt rp')
const blocks = names(`
  p div center section article main aside nav header footer address details summary h1 h2 h3 h4 h5 h6 blockquote
  pre code ul ol li dl dt dd hr a img figure figcaption table thead tbody tfoot tr th td caption colgroup col
  video audio source`)
const attributes = names(`
  class style title href target data-place src alt poster controls playsinline webkit-playsinline preload
  start reversed value type width height color bgcolor size align valign border colspan rowspan`)
/** What the editors of the back office write. */
const editorClasses = names(`
  ql-align-center ql-align-right ql-align-justify ql-size-small ql-size-large ql-size-huge
  ql-indent-1 ql-indent-2 ql-indent-3`)

/** What markup from servers and readers may hold, by where it stands. A page that styles a class adds it here. */
export const profiles = {
  /** Marks inside a line. */
  title: { tags: inline, attributes: names('class style color'), classes: ['short-topic'], styles: markStyles },
  /** Agreements, notices, rules, help. */
  document: {
    tags: [...inline, ...blocks],
    attributes: [...attributes, 'data-url'],
    classes: [
      ...editorClasses,
      ...names('issues-img issues-link title mark bold strong text-indent text-right tab-list tab-list-tr tab-list-td'),
    ],
    styles: layoutStyles,
  },
  /** What riders write. The article pages work with its classes and data. */
  article: {
    tags: [...inline, ...blocks, 'zorbel-article'],
    // Not every `data-`: the styles of a component reach what has its `data-v-`.
    attributes: [...attributes, ...names('id data data-id data-desc data-article')],
    classes: [
      ...editorClasses,
      ...names(`
        zorbel-paragraph zorbel-paragraph-title zorbel-link-mes zorbel-img-content zorbel-picture-area
        zorbel-modify-content zorbel-modify-area zorbel-video zorbel-video-area youkuplayers url-mes`),
    ],
    styles: layoutStyles,
  },
} satisfies Record<string, Profile>

export type MarkupProfile = keyof typeof profiles
