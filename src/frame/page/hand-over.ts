import { json } from '../server/read'
import { ownSession, store } from '../session'

/**
 * A value that one page leaves in storage for another, such as a picker's result. Declare it once, in a module
 * that both pages import. `readValue` cleans what was stored, as for a server's answer. Another reader finds nothing.
 */
export function handOver<Value>(key: string, readValue: (stored: unknown) => Value, storage = ownSession) {
  function peek() {
    const stored = json(storage.getItem(key))
    return stored == null ? undefined : readValue(stored)
  }
  const drop = () => storage.removeItem(key)

  return {
    give: (value: Value) => store(storage, key, value),
    /** Reads the value and removes it, so that a later visit doesn't find it again. */
    take() {
      const value = peek()
      drop()
      return value
    },
    /** For a value that must outlast a reload of the page that reads it. */
    peek,
    drop,
  }
}
