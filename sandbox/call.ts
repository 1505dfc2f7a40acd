/** One request to a stand-in server, with what it was sent and who sent it. */
export interface Call {
  /** What stands in the path for the names behind colons: "GET goods/detail/:id" */
  params: Record<string, string>
  query: Record<string, string>
  body: Record<string, unknown>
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

/** Gives the payload of a successful answer, or what `refuse`, `page` and `file` made. */
export type Handler = (call: Call) => unknown

/** The calls of one area by method and path, such as "GET uic/map/listMap". */
export type Area = Record<string, Handler>

/** An answer that is sent as it is. */
export class Whole {
  constructor(readonly answer: unknown) {}
}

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
