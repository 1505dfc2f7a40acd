import { record } from '../server/read'

/** A record kept as JSON text in local or session storage; empty when it is missing or malformed. */
export const readStored = (storage: Storage, key: string) => record(storage.getItem(key))

export const store = (storage: Storage, key: string, value: unknown) => storage.setItem(key, JSON.stringify(value))
