import { operations, type Operation } from './operations'

/** An operation as the host received it, its JSON texts read. */
export interface Call {
  operation: string
  values: unknown[]
}

/** Everything that the page sent, oldest first. */
export const calls: Call[] = []

function read(value: unknown): unknown {
  if (typeof value === 'object' && value) throw new TypeError('The host takes records and lists as JSON text')
  if (typeof value !== 'string' || !/^[[{]/.test(value)) return value
  return JSON.parse(value)
}

function receive(operation: string, play: Operation, values: unknown[], answer: (value: string) => void) {
  const call = { operation, values: values.map(read) }
  calls.push(call)
  window.dispatchEvent(new CustomEvent('stand-in-call', { detail: call }))
  play(answer, ...call.values)
}

/** Android: an injected object with a member an operation. Only what is answered before it returns reaches the page. */
export function injectAndroidHost() {
  const member = (operation: string, play: Operation) => (...values: unknown[]) => {
    let returned: string | undefined
    receive(operation, play, values, value => (returned = value))
    return returned
  }
  window.NativeCall = Object.fromEntries(Object.entries(operations).map(([name, play]) => [name, member(name, play)]))
}

const bridgeSignal = 'norvala://__BRIDGE_LOADED__'

const iosBridge: NonNullable<Window['WebViewJavascriptBridge']> = {
  callHandler(operation, message, answer) {
    const reply = (value: unknown) => void setTimeout(answer, 0, value)
    if (operation === 'getInterface') return reply(Object.keys(operations))
    const values = Object.keys(message).map((_, index) => message[`arg${index + 1}`])
    receive(operation, operations[operation], values, reply)
  },
}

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
      }, 0)
    },
  })
}
