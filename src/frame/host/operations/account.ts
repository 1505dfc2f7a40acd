import { record } from '../../server/read'
import { hasReaderChanged, heedLogin } from '../../session/storage'
import { client } from '../client'
import { parseHostValue } from '../json'
import { send } from '../send'

type Callback<Value> = (value: Value) => void

/** Keeps what the host knows of its reader. A reader without token replaces nothing. */
function keepUser(answer: unknown) {
  const user = record(answer)
  if (!user.token) return user
  localStorage.setItem('user', JSON.stringify(user))
  // Tells this login from one that came in by address.
  localStorage.setItem('hostReader', String(user.uid))
  localStorage.setItem('token', String(user.token))
  // What pages changed in an earlier reader's record must not hide the new one.
  if (String(record(sessionStorage.getItem('myCache')).uid) !== String(user.uid)) sessionStorage.removeItem('myCache')
  heedLogin()
  // Pages that have started show the earlier reader's data.
  if (hasReaderChanged()) location.reload()
  return user
}

/** Android answers at once and may append "undefined", iOS answers later with blanks and line ends. */
function keepDevice(answer: unknown) {
  if (typeof answer !== 'string' || !answer) return {}
  const device = record(window.isAndroid ? answer.replace('undefined', '') : answer.replace(/\s/g, ''))
  if (Object.keys(device).length) localStorage.setItem('deviceData', JSON.stringify(device))
  return device
}

let lastRequest = 0
/** The time names a request; two at once must still differ. */
const nameRequest = () => (lastRequest = Math.max(Date.now(), lastRequest + 1))

/** The reader's login records and the device. */
export const accountOperations = {
  /** Opens the host's login; the callback runs when the host reports back. In a browser the login page opens. */
  login(options: Record<string, unknown> | (() => void) = {}) {
    if (window.isClient) send('login', options)
    else location.assign('/login')
  },

  register: () => send('register', window.bridge.getUserDataCallback),

  /** The answer is kept as the session's `user` and `token`. */
  getUserData(callback?: Callback<Record<string, unknown>>) {
    const slot = (answer?: unknown) => {
      const user = keepUser(answer)
      callback?.(user)
    }
    window.bridge.getUserDataCallback = slot
    return client.call('getUserData', slot)
  },

  /** The answer is kept as `deviceData`. On Android the callback gets the text as the host gave it. */
  getDeviceData: (callback?: Callback<unknown>) =>
    client.call('getDeviceData', (answer: unknown) => {
      const device = keepDevice(answer)
      callback?.(window.isAndroid ? answer : device)
    }),

  closeAccount: () => send('closeAccount'),

  /** Hands the slider captcha's result to the screen that asked for it. */
  notificationMessage: (result: Record<string, unknown>) => send('notificationMessage', result),

  /** The identity of the last campaign sign-up, to fill in the next form. */
  getQueryInfo: (callback: Callback<{ mobile?: string; realName?: string }>) =>
    send('getQueryInfo', (answer: unknown) => callback(record(answer))),
  saveQueryInfo: (identity: { mobile: string; realName: string }) => send('saveQueryInfo', identity),

  /** Which prompts of the energy lottery the reader chose not to see again. */
  getStoreKey: (key: 'energyStroe', callback: Callback<{ energyWx?: unknown; energyFull?: unknown }>) =>
    send('getStoreKey', key, (answer: unknown) => callback(record(answer))),
  setStoreKeyValue: (value: { energyStroe: { energyWx: 1 } | { energyFull: 1 } }) => send('setStoreKeyValue', value),

  /** A request that the host performs. Each has an answer slot of its own, so that several may run at once. */
  request({ callback, ...request }: HostRequest) {
    if (!request.url) throw new Error('url不能为空')
    const described = { method: 'get', hash: nameRequest(), ...request }
    const slot = `${described.hash}RequestCallback`
    window.bridge[slot] = answer => {
      const result = parseHostValue(answer) || {}
      const { code, msg } = record(result)
      if (typeof result === 'string') console.warn('request：', result)
      else if (code !== 0) client.call('alert', 'request：' + (msg || 'bridge请求失败'))
      callback?.(result)
    }
    return client.call('request', JSON.stringify(described), window.bridge[slot])
  },
}

export interface HostRequest {
  url: string
  method?: 'get' | 'post'
  params?: Record<string, unknown>
  /** Names the answer slot; the time unless given. */
  hash?: string | number
  callback?: Callback<unknown>
}
