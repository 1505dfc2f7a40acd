import { hasReaderChanged, storedToken } from '../session/storage'
import { isOwnApi, toApiAddress } from './bases'
import { json } from './read'

/** What every API answers. Code 0 is success; any other carries a message for the reader. */
export interface Envelope {
  code?: number
  msg?: string
  data?: unknown
  ext?: { haveNextPage?: boolean; tipMsg?: string }
}

export interface Response<Data = Envelope> {
  data: Data
  /** The transport's own text, or an empty-state word. */
  statusText: string
  /** HTTP's, of a request that failed. */
  status?: number
}

type Query = Record<string, unknown>

export interface Request {
  url: string
  method?: 'get' | 'post' | 'put' | 'delete'
  params?: Query
  /** Sent as JSON, unless it is `FormData` or `URLSearchParams`. */
  data?: unknown
  headers?: Record<string, string>
  /** In place of the reader's own token. */
  token?: string
  /** Milliseconds */
  timeout?: number
}

const patience = 15_000
const emptyWords = { noData: 'labeldatanone', noAnswer: 'mesnetworktimeerror' }

function toQuery(params: Query = {}) {
  const given = Object.entries(params).filter(([, value]) => value !== undefined && value !== null)
  return given.map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`).join('&')
}

const isEmpty = (payload: unknown) => payload == null || payload === '' || (Array.isArray(payload) && !payload.length)

const asObject = (value: unknown): Envelope => (value && typeof value === 'object' ? value : {})

/** Every way to fail ends in a rejection of the response's own shape, whose `data` is always an object. */
function send({
  url,
  method = 'get',
  params,
  data,
  headers = {},
  token = storedToken(),
  timeout = patience,
}: Request): Promise<Response> {
  // What an earlier reader has typed must not go out with the new one's token. No event may have told the page: older
  // iPhones bring it back from their page cache without a `visibilitychange`.
  if (storedToken() && hasReaderChanged()) return new Promise(() => location.reload())
  const query = toQuery(params)
  const address = toApiAddress(url) + (query && (url.includes('?') ? '&' : '?') + query)
  return new Promise((resolve, reject) => {
    const request = new XMLHttpRequest()
    const fail = () =>
      reject({ data: asObject(json(request.responseText)), statusText: emptyWords.noAnswer, status: request.status })
    request.open(method.toUpperCase(), address)
    request.timeout = timeout
    request.onerror = request.ontimeout = request.onabort = fail
    request.onload = () => {
      const answer = json(request.responseText)
      if (request.status >= 400 || answer === undefined) return fail()
      const envelope = asObject(answer)
      const withoutData = envelope.code === 0 && isEmpty(envelope.data)
      resolve({ data: envelope, statusText: withoutData ? emptyWords.noData : request.statusText })
    }
    if (token && isOwnApi(toApiAddress(url))) request.setRequestHeader('token', token)
    // The browser names the type of a form's body itself.
    const isForm = data instanceof FormData || data instanceof URLSearchParams
    const type = data === undefined || isForm ? {} : { 'Content-Type': 'application/json' }
    Object.entries({ ...type, ...headers }).forEach(([name, value]) => request.setRequestHeader(name, value))
    request.send(isForm ? data : data === undefined ? null : JSON.stringify(data))
  })
}

/** Reaches the server APIs. A relative path belongs to the main API. */
export const httpClient = Object.assign((request: Request) => send(request), {
  get: (url: string, options: { params?: Query } = {}) => send({ url, method: 'get', ...options }),
  post: (url: string, data?: unknown) => send({ url, method: 'post', data }),
})
