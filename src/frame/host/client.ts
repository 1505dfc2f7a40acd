import { isInsideHost, readFlags } from './flags'

/** The host's side on Android: one member an operation. */
type InjectedHost = Record<string, (...values: unknown[]) => unknown>

/** The host's side on iOS: one messenger for all operations. */
interface IosBridge {
  callHandler: (operation: string, message: Record<string, unknown>, answer: (value: unknown) => void) => void
}

type Answer = (value: unknown) => void
type Slot = (value?: unknown) => void

declare global {
  interface Window {
    NativeCall?: InjectedHost
    WebViewJavascriptBridge?: IosBridge
    WVJBCallbacks?: ((bridge: IosBridge) => void)[]
    setupIosBridge?: (use: (bridge: IosBridge) => void) => void
    /** Where pages put the functions that the host calls later: answers and events. */
    bridge: Record<string, Slot | undefined>
  }
}

Object.assign(window, readFlags(navigator.userAgent, location.href))
window.bridge ??= {}

const insideHost = isInsideHost()
/** What the iOS host can do: a list or a text of operation names, known once it has answered `getInterface`. */
let iosOperations: string | unknown[] = ''

/** What shapes the view around a page or is asked only once. An iOS host that gets ready late hears the newest of each. */
const lasting = [
  'setTitle',
  'share',
  'setHeadState',
  'changeStatusBarColor',
  'getStatusBarHeight',
  'navigationRightArea',
  'postDurationTack',
  'getStoreKey',
]
const unheard = new Map<string, () => unknown>()

function loadIosBridge(use: (bridge: IosBridge) => void) {
  if (window.WebViewJavascriptBridge) return use(window.WebViewJavascriptBridge)
  if (window.WVJBCallbacks) return void window.WVJBCallbacks.push(use)
  window.WVJBCallbacks = [use]
  const signal = document.createElement('iframe')
  signal.style.display = 'none'
  signal.src = 'norvala://__BRIDGE_LOADED__'
  document.documentElement.appendChild(signal)
  setTimeout(() => signal.remove(), 0)
}

export const client = {
  isInsideHost: insideHost,
  system: '' as '' | 'iPhone' | 'iOS' | 'Android',

  has(operation: string): boolean {
    return window.isAndroid
      ? Boolean(window.NativeCall && operation in window.NativeCall)
      : window.isIOS && iosOperations.includes(operation)
  },

  /**
   * Sends an operation with its arguments; a function at the end takes the answer.
   * Gives no value outside the app, false when the host can't do it, else what the host returned.
   */
  call(operation: string, ...values: unknown[]): unknown {
    if (!insideHost) return undefined
    const last = values[values.length - 1]
    const answer = values[0] && typeof last === 'function' ? (values.pop() as Answer) : () => {}
    try {
      if (!client.has(operation)) {
        if (window.isIOS && !iosOperations && lasting.includes(operation))
          unheard.set(operation, () => client.callIOSHandler(operation, values, answer))
        return false
      }
      if (!window.isAndroid) return client.callIOSHandler(operation, values, answer)
      const returned = window.NativeCall?.[operation](...values) || null
      if (returned) answer(returned)
      return returned
    } catch (error) {
      if (operation !== 'alert') client.call('alert', 'call：' + String(error))
      return false
    }
  },

  callIOSHandler(operation: string, values: unknown[], answer: Answer): boolean {
    const load = window.setupIosBridge
    if (!window.isIOS || !load) return false
    const message = Object.fromEntries(values.map((value, index) => [`arg${index + 1}`, value]))
    load(bridge => bridge.callHandler(operation, message, answer))
    return true
  },

  /** Adds operations to the client. */
  extend<Members extends object>(members: Members) {
    return Object.assign(this, members)
  },

  /** Calls back once operations can be sent: on iOS the host first tells which ones it has. */
  whenReady(ready: () => void) {
    if (window.isAndroid) {
      client.system = 'Android'
      ready()
    } else if (window.isIOS) {
      client.system = /iphone/i.test(navigator.userAgent) ? 'iPhone' : 'iOS'
      window.setupIosBridge = loadIosBridge
      client.callIOSHandler('getInterface', [], operations => {
        iosOperations = Array.isArray(operations) ? operations : String(operations)
        ready()
        unheard.forEach((send, operation) => client.has(operation) && send())
        unheard.clear()
      })
    }
  },

  /** Control characters as the escapes that JSON wants; quotes and backslashes stay. */
  replaceJsonValue: (text: string) =>
    text.replace(/[\b\t\n\f\r]/g, character => JSON.stringify(character).slice(1, -1)),

  /** Whole numbers would reach the Android host with a trailing ".0". */
  allParamsToString: (values: Record<string, unknown>) =>
    Object.fromEntries(Object.entries(values).map(([name, value]) => [name, String(value)])),
}
