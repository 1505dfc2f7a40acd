import { linkTo, textPiece, type Block, type Phrase, type Piece } from '@/content/forum-markup'
import type { ContentPicture } from '@/content/picture-grid'

/** Takes one form out of a text. The texts that it leaves go on to the next step. */
export type Step = (text: string) => Piece[]

export const quote = (id: string, text: string, type: string): Phrase => ({ kind: 'quote', id, text, type })

export const linkParagraph = (address: string, text: string): Block => ({
  kind: 'paragraph',
  phrases: [linkTo(address, text)],
})

/** `[img…]address[/img]`, without the white space around it. Half a tag stays text. */
export const pictures: Step = text => {
  const pieces: Piece[] = []
  const parts = text.split('[/img]')
  let before = ''
  for (const part of parts.slice(0, -1)) {
    const start = part.indexOf('[img', part.lastIndexOf('\n') + 1)
    const bracket = start < 0 ? -1 : part.indexOf(']', start)
    const address = bracket < 0 ? '' : part.slice(bracket + 1)
    if (address)
      pieces.push(textPiece((before + part.slice(0, start)).trim()), { kind: 'picture', address, shown: address })
    before = address ? '' : `${before}${part}[/img]`
  }
  return [...pieces, textPiece((before + parts[parts.length - 1]).trim())]
}

/**
 * A `[topic]` form by the patterns of its fields after the first. It runs from a line's first opening to the
 * last closing that fits, and its first field takes all that the others leave: two tags on a line become one.
 */
export function topic(patterns: string[], read: (...fields: string[]) => Piece): Step {
  const forms = patterns.map(
    (pattern, index) => new RegExp(`^(${pattern})${index < patterns.length - 1 ? '$' : '\\[/topic\\]'}`),
  )

  function readLine(line: string): Piece[] {
    const start = line.indexOf('[topic]')
    const parts = start < 0 ? [] : line.slice(start + '[topic]'.length).split('@')
    for (let second = parts.length - forms.length; second > 0; second--) {
      const matches = forms.flatMap((form, index) => {
        const match = form.exec(parts[second + index])
        return match ? [match] : []
      })
      const first = matches.length === forms.length && parts.slice(0, second).join('@')
      if (!first) continue
      const end = start + '[topic]'.length + [first, ...matches.map(([whole]) => whole)].join('@').length
      return [
        textPiece(line.slice(0, start)),
        read(first, ...matches.map(([, field]) => field)),
        textPiece(line.slice(end)),
      ]
    }
    return [textPiece(line)]
  }

  return text => text.split('\n').flatMap((line, index) => [textPiece(index ? '\n' : ''), ...readLine(line)])
}

/** Neighbouring texts become one, and empty ones go. */
function joinTexts(pieces: Piece[]) {
  const joined: Piece[] = []
  for (const piece of pieces) {
    const last = joined[joined.length - 1]
    if (piece.kind === 'text' && last?.kind === 'text') joined[joined.length - 1] = textPiece(last.text + piece.text)
    else if (piece.kind !== 'text' || piece.text) joined.push(piece)
  }
  return joined
}

const apply = (pieces: Piece[], step: Step) =>
  joinTexts(pieces.flatMap(piece => (piece.kind === 'text' ? step(piece.text) : [piece])))

/** A paragraph ends its own line: the line break between it and the next block is dropped. */
function toParagraph(phrases: Phrase[]): Block[] {
  const shown = phrases.filter(({ text }, index) => text !== '\n' || index < phrases.length - 1)
  return shown.some(({ text }) => text.trim()) ? [{ kind: 'paragraph', phrases: shown }] : []
}

/** Reads a text by a table of steps. Each record of `images` gives its display size to the first picture that names it. */
export function readBlocks(text: string, steps: Step[], images: ContentPicture[]): Block[] {
  const unused = [...images]
  const blocks: Block[] = []
  let phrases: Phrase[] = []
  for (const piece of steps.reduce(apply, [textPiece(text)])) {
    if ('text' in piece) {
      phrases.push(piece)
      continue
    }
    const index = unused.findIndex(({ imgOrgUrl }) => piece.kind === 'picture' && imgOrgUrl === piece.address)
    const shown = index < 0 ? {} : { shown: unused.splice(index, 1)[0].imgUrl }
    blocks.push(...toParagraph(phrases), { ...piece, ...shown })
    phrases = []
  }
  return [...blocks, ...toParagraph(phrases)]
}

/** Cuts out of each line all from its first `opening` to its last `closing`, where `applies` agrees. */
export const cutSpans = (text: string, opening: string, closing: string, applies?: (span: string) => boolean) =>
  text
    .split('\n')
    .map(line => {
      const [start, end] = [line.indexOf(opening), line.lastIndexOf(closing)]
      const isCut = start >= 0 && end > start && (applies?.(line.slice(start, end)) ?? true)
      return isCut ? line.slice(0, start) + line.slice(end + closing.length) : line
    })
    .join('\n')
