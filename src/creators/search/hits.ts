const hitMark = /<span class=["']isOrange["']>([^<]*)<\/span>/

/** A result's text in pieces, of which every second is a hit: those that the server marked, else the query's first occurrence. */
export function splitAtHits(text: string, query: string) {
  if (hitMark.test(text)) return text.split(hitMark)
  const start = query ? text.indexOf(query) : -1
  return start < 0 ? [text] : [text.slice(0, start), query, text.slice(start + query.length)]
}
