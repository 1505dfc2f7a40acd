type Members = Record<string, unknown>

const flat = (list: unknown[], depth: number): unknown[] =>
  list.reduce<unknown[]>((all, item) => all.concat(Array.isArray(item) && depth > 1 ? flat(item, depth - 1) : item), [])

/**
 * What pages call and Chrome 64 or iOS 12 lacks, in small forms of our own: those of a library would hold up
 * a cheap phone for a quarter of a second. A build that needs more stops and says so.
 * This file is not translated for old web views, so it does without the newest syntax.
 */
export const polyfills: [owner: object, members: Members][] = [
  [window, { globalThis: window }],
  [
    Object,
    {
      fromEntries(entries: Iterable<[string, unknown]>) {
        const record: Members = {}
        Array.from(entries).forEach(([name, value]) => (record[name] = value))
        return record
      },
      hasOwn: (owner: object, name: string) => Object.prototype.hasOwnProperty.call(owner, name),
    },
  ],
  [
    Array.prototype,
    {
      at(this: unknown[], index: number) {
        return this[index < 0 ? this.length + index : index]
      },
      flat(this: unknown[], depth = 1) {
        return flat(this, depth)
      },
      flatMap(this: unknown[], toItems: (item: unknown, index: number) => unknown) {
        return flat(this.map(toItems), 1)
      },
      findLast(this: unknown[], matches: (item: unknown) => unknown) {
        return this.slice().reverse().find(matches)
      },
    },
  ],
  [
    String.prototype,
    {
      matchAll(this: string, pattern: RegExp) {
        const search = new RegExp(pattern)
        const matches: RegExpExecArray[] = []
        for (let match = search.exec(this); match; match = search.exec(this)) {
          matches.push(match)
          if (!match[0]) search.lastIndex++
        }
        return matches[Symbol.iterator]()
      },
      replaceAll(this: string, pattern: string | RegExp, replacement: string) {
        return this.replace(
          typeof pattern === 'string' ? new RegExp(pattern.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&'), 'g') : pattern,
          replacement,
        )
      },
    },
  ],
]

polyfills.forEach(([owner, members]) => {
  Object.keys(members).forEach(name => {
    if (!(name in owner))
      Object.defineProperty(owner, name, { value: members[name], configurable: true, writable: true })
  })
})
