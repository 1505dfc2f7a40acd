import { safeAddress } from '@/frame/address'
import { settings } from '@/frame/settings'
import type { ContentPicture } from './picture-grid'

/**
 * Threads and replies are stored as text with bracket tags. Reading one gives typed pieces, which pages show
 * as text and elements: nothing that a rider wrote is ever inserted as markup.
 */
export type Phrase =
  | { kind: 'text'; text: string }
  /** To a web address or a page of this site. */
  | { kind: 'link'; text: string; address: string }
  /** To a piece of content. */
  | { kind: 'quote'; text: string; id: string; type: string }

export type Block =
  | { kind: 'paragraph'; phrases: Phrase[] }
  /** `address` leads to the full size, `shown` to the one for the page. */
  | { kind: 'picture'; address: string; shown: string }
  /** On the outside video site. */
  | { kind: 'video'; id: string }
  /** A video file. */
  | { kind: 'film'; address: string; poster: string }

export type Piece = Phrase | Block
type Form = [pattern: RegExp, read: (...fields: string[]) => Piece]

export const textPiece = (text: string): Phrase => ({ kind: 'text', text })

const quoteOf = (type: string, id: string, text: string): Phrase => ({ kind: 'quote', type, id, text })

export function linkTo(address: string, text = address): Phrase {
  const safe = safeAddress(address)
  return safe && !safe.startsWith(settings.appScheme) ? { kind: 'link', address: safe, text } : textPiece(text)
}

/** In the paged replies, an address of the old forum's form stands for our thread of that number. */
function threadOrLinkTo(address: string, text = address): Phrase {
  const [, thread] = /thread(?:-|&tid=)(\d{5,15})[-&]./.exec(address) ?? []
  return thread ? quoteOf('thread_detail', thread, text) : linkTo(address, text)
}

/** What a `[topic]` tag holds. Its fields are separated by "@", which the first one may contain itself. */
const topics: Form[] = [
  [/^(.*)@([^@]*)@link@[^@]*@[^@]*$/s, (address, text) => ({ kind: 'paragraph', phrases: [linkTo(address, text)] })],
  [/^(.*)@([^@]*)@([^@]*)@[^@]*@[^@]*$/s, (id, text, type) => quoteOf(type, id, text)],
  [/^(.*)@([^@]*)@link$/s, linkTo],
  [/^(.*)@([^@]*)@([^@]*_detail)$/s, (id, text, type) => quoteOf(type, id, text)],
  [/^(\d*)@(.*)$/s, (id, text) => quoteOf('thread_detail', id, text)],
]

function readTopic(inside: string): Piece {
  for (const [form, read] of topics) {
    const match = form.exec(inside)
    if (match) return read(...match.slice(1))
  }
  return textPiece(inside)
}

function readVideo(address: string): Piece {
  const [, id] = /^youku\.com\/.*(?:id_|sid\/)(\w+={0,2})/.exec(address.slice(address.indexOf('youku.com/'))) ?? []
  return id ? { kind: 'video', id } : linkTo(address)
}

/**
 * Each tag is read by itself, however many stand on a line. The search for a tag's end stops at the next tag of
 * its kind: else a text of unclosed tags would be read once for each of them.
 */
const tags = (readLink: typeof linkTo): Form[] => [
  [
    /\[img[^[\]]*\]((?:(?!\[img).)*?)\[\/img\]/gs,
    address => (address ? { kind: 'picture', address, shown: address } : textPiece('')),
  ],
  [/\[topic\]((?:(?!\[topic\]).)*?)\[\/topic\]/gs, readTopic],
  [/\[url\]((?:(?!\[url\]).)*?)\[\/url\]/gs, address => readLink(address)],
  [/\[url=([^[\]]*)\]((?:(?!\[url=).)*?)\[\/url\]/gs, readLink],
  [/\[(?:video|flash|media)[^[\]]*\]((?:(?!\[(?:video|flash|media)).)*?)\[\/(?:video|flash|media)\]/gs, readVideo],
]

/** Takes the tags of one form out of the texts among the pieces. */
const convert = (pieces: Piece[], [pattern, read]: Form) =>
  pieces.flatMap(piece => {
    if (piece.kind !== 'text') return piece
    const found: Piece[] = []
    let end = 0
    for (const match of piece.text.matchAll(pattern)) {
      const [tag, ...fields] = match
      found.push(textPiece(piece.text.slice(end, match.index)), read(...fields.map(field => field.trim())))
      end = match.index + tag.length
    }
    return [...found, textPiece(piece.text.slice(end))]
  })

const characters: Record<string, string> = { lt: '<', gt: '>', amp: '&', quot: '"', '#39': "'", nbsp: ' ' }

/** Older texts hold elements and encoded characters. Only links and line breaks still mean something. */
const withoutElements = (text: string) =>
  text
    .replace(/<a\s([^<>]*)>((?:(?!<a\s).)*?)<\/a>/gis, (_, attributes: string, words: string) => {
      const [, address] = /href=["']?([^"'\s]+)/i.exec(attributes) ?? []
      return address ? `[url=${address}]${words}[/url]` : words
    })
    .replace(/<br\s*\/?>/gi, '\n')
    .replace(/<(script|style)\b(?:(?!<\1\b).)*?<\/\1>/gis, '')
    .replace(/<\/?[a-z][^<>]*>/gi, '')
    .replace(/&(lt|gt|amp|quot|#39|nbsp);/g, (_, name: string) => characters[name])

/** Attachments can't be shown here, and a text's own styles aren't. Other words in brackets are the rider's. */
const withoutTags = (text: string) =>
  text
    .replace(/\[attach\](?:(?!\[attach\]).)*?\[\/attach\]/gs, '')
    .replace(
      /\[\/?(?:topic|url|img|attach|[biusp]|size|color|backcolor|font|align|float|indent|quote|list|hr)(?:=[^[\]]*)?\]/gi,
      '',
    )

/** Joins running phrases into a paragraph, without the blanks around them; none when there is nothing to read. */
function toParagraph(phrases: Phrase[]): Block[] {
  const shown = phrases.map(phrase => ({ ...phrase, text: withoutTags(phrase.text) })).filter(({ text }) => text)
  if (!shown.some(({ text }) => text.trim())) return []
  shown[0].text = shown[0].text.replace(/^\s+/, '')
  shown[shown.length - 1].text = shown[shown.length - 1].text.replace(/(^|\S)\s+$/, '$1')
  return [{ kind: 'paragraph', phrases: shown }]
}

/** `pictures` tells which size of each picture to show; `isPaged` that the text is one of the paged replies. */
export function readForumText(text: string, pictures: ContentPicture[] = [], isPaged = false): Block[] {
  const blocks: Block[] = []
  let phrases: Phrase[] = []
  for (const piece of tags(isPaged ? threadOrLinkTo : linkTo).reduce(convert, [textPiece(withoutElements(text))])) {
    if ('text' in piece) {
      phrases.push(piece)
      continue
    }
    const shown = piece.kind === 'picture' && pictures.find(({ imgOrgUrl }) => imgOrgUrl === piece.address)?.imgUrl
    blocks.push(...toParagraph(phrases), shown ? { ...piece, shown } : piece)
    phrases = []
  }
  return [...blocks, ...toParagraph(phrases)]
}

/** The words of a text alone, for titles and shares. */
export const wordsOf = (text: string) =>
  readForumText(text)
    .flatMap(block => (block.kind === 'paragraph' ? block.phrases.map(phrase => phrase.text).join('') : []))
    .join('\n')
