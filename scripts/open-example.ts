import type { Page, Request } from '@playwright/test'
import type { Example } from '../sandbox/call.ts'
import { sessionOf } from '../sandbox/visit.ts'

/** How long a page may take to come to rest, and how long it must have asked for nothing by then. */
const patience = 30_000
const quiet = 200

/** Runs in the page. A named function inside would need a helper of the compiler that the page lacks. */
function inspect() {
  const width = document.documentElement.clientWidth
  const waiting = '.v-loading, .van-loading, .detail-loading, .loading-first'
  const isLoading = [...document.querySelectorAll(waiting)].some(sign =>
    sign.checkVisibility({ visibilityProperty: true }),
  )
  const tooWide = [...document.body.querySelectorAll('*')].find(element => {
    const { left, right } = element.getBoundingClientRect()
    if (right <= width + 1 || left >= width || !element.checkVisibility({ visibilityProperty: true })) return false
    for (let around = element.parentElement; around?.matches('body :not(#app)'); around = around.parentElement)
      if (getComputedStyle(around).overflowX !== 'visible') return false
    return true
  })
  const scrollsSideways = document.documentElement.scrollWidth > width + 1
  return {
    isBlank: !document.querySelector('#app *, body > :not(#app, script) *'),
    isLoading,
    isNotFound: Boolean(document.querySelector('.no-page')),
    rawValue: /.{0,20}(\bundefined\b|\bNaN\b|\[object Object\]).{0,20}/.exec(
      `${document.title}\n${document.body.innerText}`,
    )?.[0],
    tooWide: tooWide ? [tooWide.localName, ...tooWide.classList].join('.') : scrollsSideways && 'the page',
  }
}

/** Opens an example, waits until it has come to rest, and gives what is wrong with it. */
export async function openExample(page: Page, { address, as, loggedIn }: Example): Promise<string[]> {
  const faults = new Set<string>()
  const pending = new Set<Request>()
  let activeAt = Date.now()
  const settle = (request: Request) => pending.delete(request) && (activeAt = Date.now())
  page.on('request', request => request.resourceType() !== 'media' && pending.add(request))
  page.on('requestfinished', settle).on('requestfailed', settle)
  page.on('pageerror', error => faults.add(`uncaught: ${error.message}`))
  page.on('response', response => {
    if (response.request().isNavigationRequest() && response.frame() === page.mainFrame()) pending.clear()
    if (response.status() >= 500 && response.request().resourceType() === 'script')
      faults.add(`broken: ${response.url()}`)
    if (response.headers()['stand-in'] === 'missing')
      faults.add(`no stand-in: ${response.request().method()} ${new URL(response.url()).pathname}`)
  })

  await page.addInitScript(
    ({ surroundings, session }) => {
      if (window !== top || sessionStorage.getItem('stand-in')) return
      sessionStorage.setItem('stand-in', surroundings)
      Object.assign(localStorage, session)
    },
    { surroundings: as ?? 'browser', session: loggedIn ? sessionOf(loggedIn) : {} },
  )
  await page.goto(address)

  const deadline = Date.now() + patience
  let seen: ReturnType<typeof inspect> | undefined
  while (Date.now() < deadline) {
    await new Promise(resolve => setTimeout(resolve, 50))
    if (pending.size || Date.now() - activeAt < quiet) continue
    // A page that leads on to another document takes the question with it.
    seen = await page.evaluate(inspect).catch(() => undefined)
    // What slides in is wider than the screen for a moment.
    const mayBeMoving = seen?.tooWide && Date.now() - activeAt < 1500
    if (seen && !seen.isBlank && !seen.isLoading && !mayBeMoving && !pending.size) break
  }

  seen ??= await page.evaluate(inspect)
  if (seen.isBlank) faults.add('a blank page')
  if (seen.isLoading) faults.add('still loading')
  if (seen.isNotFound && !/^(\/zt)?\/404$/.test(address)) faults.add('the not-found page')
  if (seen.rawValue) faults.add(`in the text: ${seen.rawValue}`)
  if (seen.tooWide) faults.add(`wider than the screen: ${seen.tooWide}`)
  return [...faults]
}
