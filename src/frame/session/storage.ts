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

/** The reader's token; empty without a login. */
export function storedToken() {
  const token = localStorage.getItem('token')?.trim() ?? ''
  return isToken(token) ? token : ''
}

/** The uid of whoever is logged in; empty without a login, whatever an earlier one has left. */
export const currentReader = () => (storedToken() && text(readStored(localStorage, 'user').uid)) || ''
