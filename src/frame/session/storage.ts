import { shallowRef } from 'vue'
import { json, text, type Raw } from '../server/read'

const isRecordOrList = (value: unknown): value is Raw => typeof value === 'object' && value !== null

export type ValueStorage = Pick<Storage, 'getItem' | 'setItem' | 'removeItem'>

/** What `store` has kept: a record, or a list to give to `read.list`. Empty when it is missing or malformed. */
export function readStored(storage: ValueStorage, key: string): Raw {
  const value = json(storage.getItem(key))
  return isRecordOrList(value) ? value : {}
}

export const store = (storage: ValueStorage, key: string, value: unknown) => storage.setItem(key, JSON.stringify(value))

/** A token travels in a header, which takes only printable ASCII. Hosts have stored "{}" for no token. */
export const isToken = (token: string) => token !== '{}' && /^[ -~]+$/.test(token)

const loginAsStored = () => ['user', 'token'].map(key => localStorage.getItem(key)).join()

/** The login as pages know it. */
const knownLogin = shallowRef(loginAsStored())

/** Called when the stored login may have changed: what pages compute from it follows. */
export const heedLogin = () => void (knownLogin.value = loginAsStored())

// Other views of the app, and other tabs, store a login too.
window.addEventListener('storage', heedLogin)
document.addEventListener('visibilitychange', heedLogin)

/** The stored user record, for whatever asks about the reader. */
export function storedUser(): Raw {
  void knownLogin.value
  return readStored(localStorage, 'user')
}

/** The reader's token; empty without a login. */
export function storedToken() {
  void knownLogin.value
  const token = localStorage.getItem('token')?.trim() ?? ''
  return isToken(token) ? token : ''
}

/** The uid of whoever is logged in; empty without a login, whatever an earlier one has left. */
export const currentReader = () => (storedToken() && text(storedUser().uid)) || ''
