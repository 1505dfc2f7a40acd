import { currentReader, hasLoginEnded, hasReaderChanged, type ValueStorage } from './storage'

const ownerKey = (key: string) => `owner:${key}`

const checksum = (value: string) => Array.from(value).reduce((sum, sign) => (sum * 31 + sign.charCodeAt(0)) | 0, 0)

function ownStorage(storage: () => Storage, isForDrafts = false): ValueStorage {
  /** An owner counts only for the value that it was noted with: the app and older pages write some keys without one. */
  function ownerOf(key: string) {
    const [sum, owner] = storage().getItem(ownerKey(key))?.split(' ') ?? []
    return sum === String(checksum(storage().getItem(key) ?? '')) ? owner : ''
  }

  function write(key: string, value: string) {
    // A draft that is begun after a login has ended belongs to whoever logs in next.
    const isNobodys = isForDrafts && hasLoginEnded() && ownerOf(key) !== currentReader()
    const owner = isNobodys ? '' : currentReader()
    storage().setItem(key, value)
    storage().setItem(ownerKey(key), `${checksum(value)} ${owner}`)
  }

  // Pages that were opened for another reader neither leave anything to the new one nor take anything away.
  return {
    getItem(key) {
      const value = storage().getItem(key)
      if (value === null || hasReaderChanged()) return null
      const owner = ownerOf(key)
      if (owner) return owner === currentReader() ? value : null
      // Written before the login, or without an owner: from now on it is this reader's.
      write(key, value)
      return value
    },
    setItem(key, value) {
      if (!hasReaderChanged()) write(key, value)
    },
    removeItem(key) {
      if (hasReaderChanged()) return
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
/**
 * For forms that are stored at every change, so that the first one tells when a draft was begun. Other values may be
 * older than the moment when a page stores them: after a login has ended they stay its reader's.
 */
export const ownDrafts = ownStorage(() => sessionStorage, true)
