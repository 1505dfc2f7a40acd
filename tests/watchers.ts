import type { Page } from '@playwright/test'

/** Collects the requests whose address holds the text. */
export function watchRequests(page: Page, text: string) {
  const seen: { query: Record<string, string>; body: unknown }[] = []
  page.on('request', request => {
    const address = new URL(request.url())
    if (address.pathname.startsWith('/api/') && address.pathname.includes(text))
      seen.push({ query: Object.fromEntries(address.searchParams), body: request.postDataJSON() })
  })
  return seen
}

/** Events that the page has posted, by id. */
export async function watchEvents(page: Page) {
  const events: { eventId: string; params: Record<string, unknown> }[] = []
  await page.route('**/web/trackEvent', route => {
    events.push(...route.request().postDataJSON().events)
    return route.fulfill({ json: { code: 0 } })
  })
  return (eventId: string) => events.filter(event => event.eventId === eventId).map(({ params }) => params)
}

/** Replaces fields in the payload of the answers to an address, or the whole payload. */
export const amend = <Payload>(
  page: Page,
  address: string | RegExp,
  change: Record<string, unknown> | ((payload: Payload) => Payload),
) =>
  page.route(address, async route => {
    const answer = await (await route.fetch()).json()
    const data = typeof change === 'function' ? change(answer.data) : { ...answer.data, ...change }
    await route.fulfill({ json: { ...answer, data } })
  })

/** Holds back the answers to an address until the returned function is called. */
export async function holdAnswers(page: Page, address: string | RegExp) {
  let release = () => {}
  const released = new Promise<void>(resolve => (release = resolve))
  await page.route(address, route => released.then(() => route.fallback()))
  return release
}
