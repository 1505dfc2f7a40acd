/** What surrounds a page: a browser, one of the two host apps, WeChat, or a mini program's web view. */
export type Surroundings = 'browser' | 'android' | 'ios' | 'wechat' | 'mini'

const androidView =
  'Mozilla/5.0 (Linux; Android 10; Pixel 3) AppleWebKit/537.36 (KHTML, like Gecko) Chrome/120.0.0.0 Mobile Safari/537.36'
const iosView =
  'Mozilla/5.0 (iPhone; CPU iPhone OS 16_5 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E148'
const app = 'version=3.62.0 package=com.velorn.rider'

/** How each names itself; a browser keeps its own name. */
const agents: Record<Surroundings, string | undefined> = {
  browser: undefined,
  android: `${androidView} norvala/android ${app}`,
  ios: `${iosView} norvala/ios ${app}`,
  wechat: `${androidView} MicroMessenger/8.0.47`,
  mini: `${androidView} MicroMessenger/8.0.47 miniProgram/wx0000000000000000`,
}

const isKnown = (name: string | null): name is Surroundings => name !== null && name in agents

/** Chosen by `?as=` in the address, and kept for the rest of the visit. */
export function chooseSurroundings(): Surroundings {
  const asked = new URLSearchParams(location.search).get('as')
  if (isKnown(asked)) sessionStorage.setItem('stand-in', asked)
  const kept = sessionStorage.getItem('stand-in')
  return isKnown(kept) ? kept : 'browser'
}

/** The milliseconds that the iOS app needs until pages can talk to it: `?late=5000`, for the rest of the visit. */
export function bridgeDelay() {
  const asked = new URLSearchParams(location.search).get('late')
  if (asked) sessionStorage.setItem('stand-in-late', asked)
  return Number(sessionStorage.getItem('stand-in-late'))
}

/** Sets the phone's clock ahead by the minutes of `?clock=60`, or back. */
export function shiftClock() {
  const minutes = Number(new URLSearchParams(location.search).get('clock'))
  if (!minutes) return
  const { now } = Date
  Date.now = () => now() + minutes * 60_000
  window.Date = new Proxy(Date, {
    construct: (clock, values) => Reflect.construct(clock, values.length ? values : [clock.now()]),
  })
}

/** Makes the window look as it does there to the scripts of the page. */
export function surroundPage(surroundings: Surroundings) {
  const agent = agents[surroundings]
  if (agent) Object.defineProperty(navigator, 'userAgent', { get: () => agent })
  // A test may have made it the parent app.
  if (surroundings === 'android' || surroundings === 'ios') window.isvelornweb ??= true
  if (surroundings === 'mini') window.__wxjs_environment = 'miniprogram'
}
