import { creatorSession } from '../visit'
import type { Operation } from './answers'
import { ask } from './panel'

/** The stand-in servers' rider logs in. */
async function logRiderIn() {
  const token = 'token-of-rider'
  const answer = await fetch('/api/web/fetchPersonalInfo?uid=1001', { headers: { token } })
  const { data } = await answer.json()
  window.bridge.getUserDataCallback?.(JSON.stringify({ ...data, token }))
}

/** Whom the pages know already. `?account=creator` in the address: somebody else has logged in to the app. */
const hostReader = () =>
  new URLSearchParams(location.search).get('account') === 'creator'
    ? creatorSession.user
    : (localStorage.getItem('user') ?? '{}')

/** What the app keeps on the phone for its pages. */
const kept = (name: string) => localStorage.getItem(`stand-in-${name}`) ?? '{}'
const keep = (name: string, value: object) => localStorage.setItem(`stand-in-${name}`, JSON.stringify(value))

/** Who holds the phone, and what the app remembers of them. */
export const readerOperations = {
  async login(reply) {
    // An Android app can't answer later: its page goes on under the login screen.
    if (window.NativeCall) reply('opened')
    if (await ask('登录 Velorn', { 登录: true, 取消: false }, '山路十八弯')) await logRiderIn()
    if (!window.NativeCall) reply('closed')
  },
  register: logRiderIn,
  getUserData: reply => reply(hostReader()),
  getDeviceData: reply => reply(JSON.stringify({ deviceId: 'stand-in-phone', network: 'wifi' })),
  getQueryInfo: reply => reply(kept('identity')),
  saveQueryInfo: (_, identity: object) => keep('identity', identity),
  getStoreKey: (reply, key: string) => reply(JSON.stringify(JSON.parse(kept('values'))[key] ?? {})),
  setStoreKeyValue(_, values: Record<string, object>) {
    const known = JSON.parse(kept('values'))
    Object.entries(values).forEach(([key, value]) => (known[key] = { ...known[key], ...value }))
    keep('values', known)
  },
} satisfies Record<string, Operation>
