/*
 * Tests what httpClient sends and how it reports each ending, with a stubbed XMLHttpRequest in
 * place of the network. A test sets `network` to choose the ending, makes a call, then compares
 * `network.sent` or the settled response. The last test instead changes the stored reader and
 * counts what was sent and reloaded.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { startPagesOfReader, store } from '../session'
import { apiBase, httpClient, RESURL, type Response } from '.'

/** The network: remembers what was sent, and ends each request as told. */
const network = {
  status: 200,
  text: '{}',
  ends: 'onload' as 'onload' | 'onerror' | 'ontimeout',
  sent: { address: '', token: '', body: '' },
}

vi.stubGlobal(
  'XMLHttpRequest',
  class {
    onload = () => {}
    onerror = () => {}
    ontimeout = () => {}
    /**
     * As in a real request, the status is 0 when no answer came.
     */
    status = network.ends === 'onload' ? network.status : 0
    statusText = 'OK'
    responseText = network.ends === 'onload' ? network.text : ''

    open(method: string, address: string) {
      // Starts a new record, so a token left from an earlier request can't pass for this one's.
      network.sent = { address: `${method} ${address}`, token: '', body: '' }
    }
    setRequestHeader(name: string, value: string) {
      if (name === 'token') network.sent.token = value
    }
    send(body: string | null) {
      network.sent.body = body ?? ''
      // Ends the request inside `send`, so the client's handlers must be set before it; otherwise
      // the empty defaults run and the call never settles.
      this[network.ends]()
    }
  },
)

beforeEach(() => {
  Object.assign(network, { status: 200, text: '{}', ends: 'onload' })
  localStorage.setItem('token', 'own')
})

// Slashes between base and path shrink to one, and a base already there isn't added twice. An
// existing query is extended: undefined and null are left out, but an empty text stays as "e=".
test.each([
  ['carport/hot?page=1', undefined, 'GET /api/carport/hot?page=1'],
  ['/carport/hot', { page: 1 }, 'GET /api/carport/hot?page=1'],
  [
    `${apiBase.BASE}/carport/hot?a=1`,
    { b: '川 & 藏', c: undefined, d: null, e: '' },
    'GET /api/carport/hot?a=1&b=%E5%B7%9D%20%26%20%E8%97%8F&e=',
  ],
  [`${apiBase.ACTIVITYMALL}order/statistics`, {}, 'GET /api-campaign-mall/order/statistics'],
])('%s with %j is asked at %s', async (url, params, address) => {
  await httpClient.get(url, { params })
  expect(network.sent).toEqual({ address, token: 'own', body: '' })
})

test("the token goes to the program's own APIs only", async () => {
  await httpClient.post('https://shop.host/order', { id: 1 })
  expect(network.sent).toEqual({ address: 'POST https://shop.host/order', token: '', body: '{"id":1}' })
  // toApiAddress knows the resource base, but isOwnApi leaves it out, so no token is sent.
  await httpClient.get(`${RESURL}conf/activity_config_7.json`)
  expect(network.sent).toEqual({ address: 'GET /resource/conf/activity_config_7.json', token: '', body: '' })
})

/**
 * The failures share empty data and one word; only the status differs, such as 502 for a broken
 * server, 200 for an HTML page and 0 for no answer.
 */
const failed = (status: number) => ({ data: {}, statusText: 'mesnetworktimeerror', status })

// A refusal still counts as answered here, since judging the code is left to answerOf. An empty
// list gets a word of its own in statusText.
test.each<[what: string, network: Partial<typeof network>, outcome: 'answers' | 'fails', response: Response]>([
  ['a payload', { text: '{"code":0,"data":[1]}' }, 'answers', { data: { code: 0, data: [1] }, statusText: 'OK' }],
  [
    'an empty list',
    { text: '{"code":0,"data":[]}' },
    'answers',
    { data: { code: 0, data: [] }, statusText: 'labeldatanone' },
  ],
  ['a refusal', { text: '{"code":5,"msg":"x"}' }, 'answers', { data: { code: 5, msg: 'x' }, statusText: 'OK' }],
  ['a file', { text: '{"title":"x"}' }, 'answers', { data: { title: 'x' }, statusText: 'OK' } as Response],
  ['a broken server', { status: 502, text: '<html>' }, 'fails', failed(502)],
  ['a page in place of an answer', { text: '<html>' }, 'fails', failed(200)],
  ['a time-out', { ends: 'ontimeout' }, 'fails', failed(0)],
  ['no network', { ends: 'onerror' }, 'fails', failed(0)],
])('%s %j: the call %s', async (_, state, outcome, response) => {
  Object.assign(network, state)
  // Both endings become plain values, so a call that ends the wrong way shows up in the
  // comparison.
  const call = httpClient({ url: 'carport/hot' }).then(
    answer => ({ outcome: 'answers', response: answer }),
    failure => ({ outcome: 'fails', response: failure }),
  )
  expect(await call).toEqual({ outcome, response })
})

test('a form goes out as it is, with the method and headers of its request', async () => {
  const setHeader = vi.spyOn(XMLHttpRequest.prototype, 'setRequestHeader')
  const data = new URLSearchParams({ amount: '6' })
  await httpClient({ url: 'https://partner.test/order', method: 'put', data, headers: { Authorization: 'Bearer 1' } })
  expect(network.sent).toEqual({ address: 'PUT https://partner.test/order', token: '', body: data })
  // The list is exact: the client adds no content type, which leaves the browser to set the one
  // that fits the form.
  expect(setHeader.mock.calls).toEqual([['Authorization', 'Bearer 1']])
})

test('a page that nobody told of another reader sends nothing more, but starts anew', () => {
  const reload = vi.spyOn(location, 'reload').mockReturnValue()
  const send = vi.spyOn(XMLHttpRequest.prototype, 'send')
  store(localStorage, 'user', { uid: 1 })
  startPagesOfReader()
  httpClient.post('feedback')
  expect([send.mock.calls.length, reload.mock.calls.length]).toEqual([1, 0])
  // Only the stored reader changes, without startPagesOfReader. The next post therefore reloads
  // the page and never reaches `send`, whose count stays at 1.
  store(localStorage, 'user', { uid: 2 })
  httpClient.post('feedback')
  expect([send.mock.calls.length, reload.mock.calls.length]).toEqual([1, 1])
})
