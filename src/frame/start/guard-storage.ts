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

/** A full storage forgets the key: its old value, such as an earlier reader's token, must not pass for the new one. */
const { setItem } = Storage.prototype
Storage.prototype.setItem = function (key, value) {
  try {
    setItem.call(this, key, value)
  } catch (error) {
    console.warn(error)
    this.removeItem(key)
  }
}

export {}
