import { currentReader, type ValueStorage } from './storage'

const ownerKey = (key: string) => `owner:${key}`

/** An owner counts only for the value that it was noted with: the app and older pages write some keys without one. */
const checksum = (value: string) => Array.from(value).reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) | 0, 0)

function ownStorage(storage: () => Storage): ValueStorage {
  const noteOwner = (key: string, value: string) =>
    storage().setItem(ownerKey(key), `${checksum(value)} ${currentReader()}`)

  return {
    getItem(key) {
      const value = storage().getItem(key)
      if (value === null) return null
      const [sum, owner] = storage().getItem(ownerKey(key))?.split(' ') ?? []
      if (owner && sum === String(checksum(value))) return owner === currentReader() ? value : null
      // Written before the login, or without an owner: from now on it is this reader's.
      noteOwner(key, value)
      return value
    },
    setItem(key, value) {
      storage().setItem(key, value)
      noteOwner(key, value)
    },
    removeItem(key) {
      storage().removeItem(key)
      storage().removeItem(ownerKey(key))
    },
  }
}

/**
 * Local and session storage for what is about a person, such as drafts, choices and what they have seen: only the
 * reader who wrote a value finds it again. It stands under its plain key, where others may read it.
 */
export const ownLocal = ownStorage(() => localStorage)
export const ownSession = ownStorage(() => sessionStorage)
