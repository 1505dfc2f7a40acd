import { httpClient, type Envelope, type Response } from './http-client'
import { list } from './read'

/** What the reader is told of a call that was never answered. */
export const noConnection = '网络连接失败，请稍后再试'

/** Why a call gave nothing: the server refused, or never answered. A busy server gives a message for that too. */
export class CallFailure extends Error {
  override name = 'CallFailure'
  constructor(
    readonly envelope: Envelope,
    /** The empty-state word of a failed request, "common" for a refusal. */
    readonly word: string,
  ) {
    super(envelope.msg ?? '')
  }

  get code() {
    return this.envelope.code
  }
}

/** The server answered and said no. */
export const isRefusal = (failure: unknown): failure is CallFailure & { word: 'common' } =>
  failure instanceof CallFailure && failure.word === 'common'

/** The empty-state words of a server that has answered. */
const answered = ['common', 'networkdataerror']

/** Nobody answered: the same call may succeed the next time. */
export const isUnanswered = (failure: unknown) => failure instanceof CallFailure && !answered.includes(failure.word)

/** Why a submit came to nothing, as the reader is told: the server's own reason comes first. */
export const failureText = (failure: CallFailure) =>
  failure.message || (isUnanswered(failure) ? noConnection : '操作失败，请重试')

/** For `catch` of a request outside our client, which rejects only when nobody answered. */
export function unanswered(): never {
  throw new CallFailure({}, 'mesnetworktimeerror')
}

/** For `catch`: what takes the answer's place when the server refused. A call that nobody answered still rejects. */
export const ifRefused =
  <Value>(otherwise: () => Value) =>
  (failure: unknown) => {
    if (isRefusal(failure)) return otherwise()
    throw failure
  }

let heedAnswer: (envelope: Envelope) => unknown = () => {}

/** For the session, which can't be imported here: it makes calls itself. */
export const onAnswer = (heed: typeof heedAnswer) => void (heedAnswer = heed)

/** The whole answer, for calls whose codes have meanings of their own. Rejects when the request failed. */
export async function envelopeOf(call: Promise<Response>) {
  const { data } = await call.catch((failed: Response) => {
    heedAnswer(failed.data)
    // Some servers refuse with an HTTP error, and give their reason as usual. From 500 on the reason only tells why
    // there is no answer.
    const isRefused = failed.data.msg && (failed.status ?? 0) < 500
    throw new CallFailure(failed.data, isRefused ? 'common' : failed.statusText)
  })
  heedAnswer(data)
  return data
}

/** The payload of a call as a clean record. Every code but 0, or those in `done`, rejects with a `CallFailure`. */
export async function answerOf<Value>(
  call: Promise<Response>,
  read: (payload: unknown) => Value,
  done: (number | undefined)[] = [0],
): Promise<Value> {
  const envelope = await envelopeOf(call)
  if (!done.includes(envelope.code)) throw new CallFailure(envelope, 'common')
  return read(envelope.data)
}

export interface Rows<Row> {
  rows: Row[]
  /** Told by some lists; without it the page's length tells. */
  haveNextPage?: boolean
  /** A note to stand above the list. */
  tip?: string
  /** The server's own words for the end of the list. */
  endText?: string
}

const noMoreEntries = 604002

/** One page of a list. `pick` finds the rows in the payload where they aren't the payload itself. */
export async function rowsOf<Row>(
  call: Promise<Response>,
  readRow: (row: unknown) => Row,
  pick: (payload: unknown) => unknown = payload => payload,
): Promise<Rows<Row>> {
  const envelope = await envelopeOf(call)
  if (envelope.code === noMoreEntries) return { rows: [], haveNextPage: false, endText: envelope.msg }
  if (envelope.code !== 0) throw new CallFailure(envelope, 'common')
  return {
    rows: list(pick(envelope.data), readRow),
    haveNextPage: envelope.ext?.haveNextPage,
    tip: envelope.ext?.tipMsg,
  }
}

/** Calls that only look something up are GET, and the others POST, unless `method` says otherwise. */
const isLookUp = /^(fetch|list|get|check|view|search|resolve)[A-Z]/

/**
 * A call goes to a path that we made of its name, until the server's own stands behind the name:
 * "fetchModelStory carport/goods/story".
 */
export function pathByName(call: string, base = '') {
  const [name, path = `web/${name}`] = call.split(' ')
  return base + path
}

export function callByName(
  call: string,
  values: Record<string, unknown> = {},
  {
    base = '',
    token,
    method = isLookUp.test(call) ? 'get' : 'post',
  }: { base?: string; token?: string; method?: 'get' | 'post' } = {},
) {
  const url = pathByName(call, base)
  return httpClient(method === 'get' ? { url, params: values, token } : { url, method, data: values, token })
}
