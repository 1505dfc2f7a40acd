import type { Area, Call, Example, Handler } from './call.ts'

/** What a file below `areas/<area>/` may export. */
export interface AreaFile {
  calls?: Area
  /** Calls that another file owns too. These are asked first, and give `undefined` for what isn't theirs. */
  sharedCalls?: Area
  examples?: Example[]
}

export type ListedExample = Example & { area: string }

interface Entry {
  pattern: string
  owner?: string
  /** All files that answer it */
  files: string[]
  handlers: Handler[]
}

/** What stands in a path for a pattern's names; undefined when the path is another. */
function match(pattern: string, called: string) {
  const [parts, segments] = [pattern.split('/'), called.split('/')]
  const params: Record<string, string> = {}
  for (const [index, part] of parts.entries()) {
    if (index >= segments.length) return undefined
    if (part === '*') return { ...params, rest: segments.slice(index).join('/') }
    if (part.startsWith(':')) params[part.slice(1)] = segments[index]
    else if (part !== segments[index]) return undefined
  }
  return parts.length === segments.length ? params : undefined
}

/** A written path wins over one with names, and that over one with an open end. */
const vagueness = ({ pattern }: Entry) => (pattern.endsWith('*') ? 100 : pattern.split('/:').length)

/**
 * Puts the areas' files together, given by their paths. A call that we named, "GET web/fetchModelStory", is answered
 * at the server's own path once `serverPaths` has one. The stand-in phone goes on calling it by its name.
 */
export function register(files: Record<string, AreaFile>, serverPaths: Record<string, string> = {}) {
  const atServer = (call: string) => call.replace(/\bweb\/(\w+)$/, (ours, name) => serverPaths[name] ?? ours)
  const entries = new Map<string, Entry>()
  function entryOf(written: string, file: string) {
    const pattern = atServer(written)
    const key = pattern.replace(/\/:\w+/g, '/:')
    const entry = entries.get(key) ?? { pattern, files: [], handlers: [] }
    entries.set(key, entry)
    entry.files.push(file)
    return entry
  }

  const examples: ListedExample[] = []
  for (const [path, { calls = {}, sharedCalls = {}, examples: own = [] }] of Object.entries(files)) {
    for (const [pattern, handler] of Object.entries(sharedCalls)) entryOf(pattern, path).handlers.unshift(handler)
    for (const [pattern, handler] of Object.entries(calls)) {
      const entry = entryOf(pattern, path)
      if (entry.owner)
        throw new Error(`"${pattern}" is defined in ${entry.owner} and in ${path}. Keep one, or use sharedCalls.`)
      entry.owner = path
      entry.handlers.push(handler)
    }
    const [, area = ''] = /areas\/([^/]+)\//.exec(path) ?? []
    examples.push(...own.map(example => ({ ...example, area })))
  }
  const sorted = [...entries.values()].sort((one, other) => vagueness(one) - vagueness(other))

  /** Who answers a call such as "GET goods/detail/7"; undefined when nobody does. */
  function handlerOf(called: string) {
    for (const { pattern, handlers } of sorted) {
      const params = match(pattern, atServer(called))
      if (!params) continue
      return async (call: Omit<Call, 'params'>) => {
        for (const handler of handlers) {
          const given = await handler({ ...call, params })
          if (given !== undefined) return given
        }
      }
    }
  }

  return { examples, handlerOf, answered: sorted.map(({ pattern, files }) => ({ pattern, files })) }
}
