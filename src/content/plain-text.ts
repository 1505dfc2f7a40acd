/** A rider's plain text in pieces: web addresses are links, the topics that belong to the text are marked. */
export type TextPiece =
  { kind: 'text'; text: string } | { kind: 'link'; address: string } | { kind: 'topic'; text: string; id: string }

/** An address ends where its characters do: at "_" or "?" too. */
const webAddress = /https?:\/\/(?:[a-z\d~-]+\.)+[a-z\d~/-]+/gi

const textPiece = (text: string): TextPiece[] => (text ? [{ kind: 'text', text }] : [])

function withLinks(text: string): TextPiece[] {
  const pieces: TextPiece[] = []
  let end = 0
  for (const { 0: address, index } of text.matchAll(webAddress)) {
    pieces.push(...textPiece(text.slice(end, index)), { kind: 'link', address })
    end = index + address.length
  }
  return [...pieces, ...textPiece(text.slice(end))]
}

/** The first "#name#" of a topic, in any case, becomes its mark. */
function withTopic(pieces: TextPiece[], { id, shortContent }: { id: string; shortContent: string }): TextPiece[] {
  const mark = `#${shortContent}#`
  const at = pieces.findIndex(piece => piece.kind === 'text' && piece.text.toLowerCase().includes(mark.toLowerCase()))
  const piece = pieces[at]
  if (!shortContent || piece?.kind !== 'text') return pieces
  const start = piece.text.toLowerCase().indexOf(mark.toLowerCase())
  return [
    ...pieces.slice(0, at),
    ...textPiece(piece.text.slice(0, start)),
    { kind: 'topic', text: mark, id },
    ...textPiece(piece.text.slice(start + mark.length)),
    ...pieces.slice(at + 1),
  ]
}

export const readPlainText = (text: string, topics: { id: string; shortContent: string }[] = []) =>
  topics.reduce(withTopic, withLinks(text))
