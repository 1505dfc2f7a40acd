import { receive } from './calls'
import { operations } from './operations'
import { bridgeDelay } from './surroundings'

/** Android: an injected object with a member an operation. Only what is answered before it returns reaches the page. */
export function injectAndroidHost() {
  const member =
    (operation: string) =>
    (...texts: unknown[]) => {
      let returned: string | undefined
      operations[operation](answer => (returned = answer), ...receive(operation, texts))
      return returned
    }
  window.NativeCall = Object.fromEntries(Object.keys(operations).map(operation => [operation, member(operation)]))
}

const iosBridge: NonNullable<Window['WebViewJavascriptBridge']> = {
  callHandler(operation, message, answer) {
    const reply = (value: unknown) => void setTimeout(answer, 0, value)
    if (operation === 'getInterface') return reply(Object.keys(operations))
    const texts = Object.keys(message).map((_, index) => message[`arg${index + 1}`])
    operations[operation](reply, ...receive(operation, texts))
  },
}

const bridgeSignal = 'norvala://__BRIDGE_LOADED__'

/** iOS: the bridge arrives once the page has a hidden frame with the signal address, which no browser could open. */
export function awaitIosSignal() {
  const source = Object.getOwnPropertyDescriptor(HTMLIFrameElement.prototype, 'src')
  Object.defineProperty(HTMLIFrameElement.prototype, 'src', {
    ...source,
    set(address: string) {
      if (address !== bridgeSignal) return source?.set?.call(this, address)
      setTimeout(() => {
        window.WebViewJavascriptBridge = iosBridge
        window.WVJBCallbacks?.forEach(use => use(iosBridge))
        delete window.WVJBCallbacks
      }, bridgeDelay())
    },
  })
}
