/** A rider's plain text in pieces: web addresses are links, the topics that belong to the text are marked. */
export type TextPiece =
  { kind: 'text'; text: string } | { kind: 'link'; address: string } | { kind: 'topic'; text: string; id: string }

interface Topic {
  id: string
  shortContent: string
}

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

/** The first "#name#" of each topic, in any case, becomes its mark. */
export function readPlainText(text: string, topics: Topic[] = []) {
  const unmarked = new Map<string, Topic[]>()
  for (const topic of [...topics].reverse()) {
    const name = topic.shortContent.toLowerCase()
    if (!unmarked.has(name)) unmarked.set(name, [])
    unmarked.get(name)?.push(topic)
  }

  function withTopics(words: string) {
    const pieces: TextPiece[] = []
    let end = 0
    for (const { 1: name, index } of words.matchAll(/#([^#]+)(?=#)/g)) {
      const topic = index >= end && unmarked.get(name.toLowerCase())?.pop()
      if (!topic) continue
      pieces.push(...textPiece(words.slice(end, index)), {
        kind: 'topic',
        text: `#${topic.shortContent}#`,
        id: topic.id,
      })
      end = index + name.length + 2
    }
    return [...pieces, ...textPiece(words.slice(end))]
  }
  return withLinks(text).flatMap(piece => (piece.kind === 'text' ? withTopics(piece.text) : piece))
}
