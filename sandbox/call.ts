import type { IncomingHttpHeaders } from 'node:http'

/** One request to a stand-in server, with what it was sent and who sent it. */
export interface Call {
  /** What stands in the path for the names behind colons: "GET goods/detail/:id". A last "*" gives `rest`. */
  params: Record<string, string>
  query: Record<string, string>
  /** JSON, or the fields of a form with its files as `File`; anything else stands in `text`. */
  body: Record<string, unknown>
  /** By their names in lower case. */
  headers: IncomingHttpHeaders
  token: string
  /** Each visitor has a world of their own, so that tests and people don't meet. */
  visitor: object
}

interface Answer {
  code: number
  msg: string
  data?: unknown
  ext?: { haveNextPage?: boolean; tipMsg?: string }
}

/** Gives the payload of a successful answer, or what `refuse`, `page`, `file`, `send` and `html` made. */
export type Handler = (call: Call) => unknown

/**
 * Calls by method and path, such as "GET uic/map/listMap" of the main API.
 * A path that begins with "/" is answered at that very address, for any other server: "POST /partner-api/order".
 */
export type Area = Record<string, Handler>

/** A page in one of its states, for "/all-pages" and the test that opens them all. */
export interface Example {
  address: string
  /** The page or its state, in a few words. */
  shows: string
  /** Without it: a browser. */
  as?: 'android' | 'ios' | 'wechat' | 'mini'
  /** As the rider 1001, or as the creator 1002. */
  loggedIn?: true | 'creator'
}

/** An answer that is sent as it is. */
export class Whole {
  constructor(readonly answer: unknown) {}
}

/** An answer that is no JSON, or has a status or headers of its own. */
export class Sent {
  constructor(
    readonly content: string | Uint8Array,
    readonly options: { type?: string; status?: number; headers?: Record<string, string> } = {},
  ) {}
}

/** Plain text with status 200, unless the options say otherwise. */
export const send = (content: Sent['content'], options?: Sent['options']) => new Sent(content, options)

export const html = (markup: string, status = 200) => send(markup, { type: 'text/html', status })

/** An answer with a code and a message of its own. */
export const refuse = (code: number, msg: string, data?: unknown) => new Whole({ code, msg, data } satisfies Answer)

/** A file without envelope, as the resource host serves them. */
export const file = (content: unknown) => new Whole(content)

/** The rows of one page, by `page` and `limit` (or `rows`) of the query or the body. */
export function page<Row>(rows: Row[], { query, body }: Call, perPage = 20) {
  const number = Number(query.page ?? body.page) || 1
  const size = Number(query.limit ?? body.limit ?? query.rows ?? body.rows) || perPage
  const end = number * size
  return new Whole({
    code: 0,
    msg: '',
    data: rows.slice(end - size, end),
    ext: { haveNextPage: end < rows.length },
  } satisfies Answer)
}

/** State that an area keeps for each visitor: what is liked, ordered or deleted shows on the next request. */
export function remember<State>(create: () => State): (call: Pick<Call, 'visitor'>) => State {
  const states = new WeakMap<object, State>()
  return ({ visitor }) => {
    const state = states.get(visitor) ?? create()
    states.set(visitor, state)
    return state
  }
}
