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

const loginAsStored = () => ['user', 'token', 'endedToken'].map(key => localStorage.getItem(key)).join()

/** The login as pages know it. */
const knownLogin = shallowRef(loginAsStored())

/** Whose data the pages of this document hold: the first reader's who is logged in while it is open. */
let pagesReader: string | undefined

/** Called when the pages start, and where one of them has taken over who reads it. */
export const startPagesOfReader = () => void (pagesReader = currentReader())

/** Whether somebody else has become the reader: the document is about to start anew. */
export const hasReaderChanged = () => Boolean(pagesReader) && pagesReader !== currentReader()

/** Called when the stored login may have changed: what pages compute from it follows. */
export function heedLogin() {
  if (pagesReader === '') startPagesOfReader()
  knownLogin.value = loginAsStored()
}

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

/**
 * Whether the stored token is one that the server no longer takes. It stays stored until the next login.
 * The app renews its reader's itself.
 */
export const hasLoginEnded = () =>
  !window.isClient && Boolean(storedToken()) && storedToken() === localStorage.getItem('endedToken')

export function markLoginEnded(token: string) {
  localStorage.setItem('endedToken', token)
  heedLogin()
}

/** The uid of whoever is logged in; empty without a login, whatever an earlier one has left. */
export const currentReader = () => (storedToken() && text(storedUser().uid)) || ''
