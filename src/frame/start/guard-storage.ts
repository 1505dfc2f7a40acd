/** Pages use local and session storage without precautions: after this module neither of them throws. */

function memoryStorage(): Storage {
  const items = new Map<string, string>()
  return {
    get length() {
      return items.size
    },
    key: index => [...items.keys()][index] ?? null,
    getItem: key => items.get(key) ?? null,
    setItem: (key, value) => void items.set(key, String(value)),
    removeItem: key => void items.delete(key),
    clear: () => items.clear(),
  }
}

/** A denied storage throws when it is touched; in Android web views it is null. */
for (const name of ['localStorage', 'sessionStorage'] as const) {
  try {
    window[name].getItem('token')
  } catch {
    Object.defineProperty(window, name, { value: memoryStorage(), configurable: true })
  }
}

/**
 * What a full storage doesn't take stays in memory, where the open view finds it. The old stored value goes: an earlier
 * reader's token must not pass for the new one. A value that another view has stored since then comes first.
 */
const { getItem, setItem, removeItem } = Storage.prototype
const unstored = new Map([localStorage, sessionStorage].map(storage => [storage, memoryStorage()]))

Storage.prototype.getItem = function (key) {
  return getItem.call(this, key) ?? unstored.get(this)?.getItem(key) ?? null
}
Storage.prototype.removeItem = function (key) {
  removeItem.call(this, key)
  unstored.get(this)?.removeItem(key)
}
Storage.prototype.setItem = function (key, value) {
  try {
    setItem.call(this, key, value)
    unstored.get(this)?.removeItem(key)
  } catch (error) {
    console.warn(error)
    removeItem.call(this, key)
    unstored.get(this)?.setItem(key, value)
  }
}

export {}
