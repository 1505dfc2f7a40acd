import { expect, test, type Route } from '@playwright/test'
import { loadServers } from '../sandbox/load.ts'
import { openExample } from '../scripts/open-example.ts'

/*
 * Every page, logged in, against servers that fail. The lost connection runs with every change.
 * `HOSTILE=all` adds the other servers, in the app and in a browser; `-g "used:"` keeps to one area,
 * `-g "silence .browser"` to one server and surrounding.
 */

/** The same records and lists, with every text, number and flag in them replaced. */
function withLeaves(value: unknown, leaf: (value: unknown) => unknown): unknown {
  if (Array.isArray(value)) return value.map(row => withLeaves(row, leaf))
  if (!value || typeof value !== 'object') return leaf(value)
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, withLeaves(field, leaf)]))
}

/** Keeps a real answer's code, and replaces its payload. A file without envelope is replaced whole. */
const changing = (change: (payload: unknown) => unknown) => async (route: Route) => {
  const response = await route.fetch()
  const answer = await response.json().catch(() => undefined)
  const json = answer?.code === undefined ? change(answer) : { ...answer, data: change(answer.data) }
  await route.fulfill({ response, body: JSON.stringify(json) ?? '' })
}

const servers: Record<string, (route: Route) => Promise<void>> = {
  'no connection': route => route.abort(),
  silence: () => new Promise(() => {}),
  refusals: route => route.fulfill({ json: { code: 500, msg: '系统繁忙' } }),
  'null payloads': changing(() => null),
  'empty records': changing(() => ({})),
  'null fields': changing(payload => withLeaves(payload, () => null)),
  'fields of the wrong type': changing(payload => withLeaves(payload, leaf => (typeof leaf === 'string' ? {} : 'x'))),
}

/** Runs in the page: a request waits for its answer a fiftieth of its time. One without a limit still waits for ever. */
function hurry() {
  const { send } = XMLHttpRequest.prototype
  XMLHttpRequest.prototype.send = function (body) {
    this.timeout /= 50
    send.call(this, body)
  }
}

/** What would be a fault elsewhere. */
function isIntended(fault: string, address: string, as?: string) {
  // A factory's campaign that its server doesn't call running has ended.
  if (fault === 'the not-found page') return address.includes('/big-clientele')
  // The offline page shows an article or nothing. In the app it gets the article from the host.
  if (fault === 'a blank page') return address.startsWith('/EssayWeb/') && !as
  // Ids that a broken answer has lost lead to addresses that no stand-in knows.
  return fault.startsWith('no stand-in')
}

const isAll = process.env.HOSTILE === 'all'
const { examples } = await loadServers()
const pageOf = (address: string) => address.split(/[?#]/)[0].replace(/\/[A-Z]*\d+(?=\/|$)/g, '/:id')
const oneForEachPage = examples.filter(
  ({ address }, place) => place === examples.findIndex(other => pageOf(other.address) === pageOf(address)),
)
/** No page asks the same thing more often than this, unless it loops. */
const mostRepeats = 12

for (const { area, address, shows } of oneForEachPage)
  for (const [server, answer] of Object.entries(servers).slice(0, isAll ? undefined : 1))
    for (const as of isAll ? (['android', undefined] as const) : (['android'] as const))
      test(`${area}: ${address} bears ${server} (${as ?? 'browser'})`, async ({ page }) => {
        const asked: string[] = []
        if (server === 'silence') await page.addInitScript(hurry)
        await page.route(
          ({ pathname }) => !/^\/(assets|static|sandbox|outside)\//.test(pathname),
          async route => {
            const request = route.request()
            if (!['xhr', 'fetch'].includes(request.resourceType())) return route.continue()
            asked.push(request.url() + request.postData())
            // The page may be closed while its last answer is fetched.
            await answer(route).catch(() => {})
          },
        )
        const faults = await openExample(page, { address, shows, as, loggedIn: true })
        const looping = asked.find(call => asked.filter(other => other === call).length > mostRepeats)
        expect(faults.filter(fault => !isIntended(fault, address, as))).toEqual([])
        expect(looping).toBeUndefined()
      })
