import type { Plugin } from 'vite'

/**
 * What the oldest web views lack, Chrome 64 or iOS 12, as code writes it, with the polyfill that brings it.
 * An empty one: there is none, the code has to do without.
 */
const missing: [use: RegExp, polyfill: string][] = [
  [/\bglobalThis\b/, 'es.global-this'],
  [/\.at\(/, 'es.array.at'],
  [/\.at\(/, 'es.string.at-alternative'],
  [/\.flat\(/, 'es.array.flat'],
  [/\.flatMap\(/, 'es.array.flat-map'],
  [/\.findLast\(/, 'es.array.find-last'],
  [/\.findLastIndex\(/, 'es.array.find-last-index'],
  [/\.toSorted\(/, 'es.array.to-sorted'],
  [/\.toReversed\(/, 'es.array.to-reversed'],
  [/\.toSpliced\(/, 'es.array.to-spliced'],
  [/\bObject\.fromEntries\b/, 'es.object.from-entries'],
  [/\bObject\.hasOwn\b/, 'es.object.has-own'],
  [/\bObject\.groupBy\b/, 'es.object.group-by'],
  [/\.matchAll\(/, 'es.string.match-all'],
  [/\.replaceAll\(/, 'es.string.replace-all'],
  [/\.trimStart\(/, 'es.string.trim-start'],
  [/\.trimEnd\(/, 'es.string.trim-end'],
  [/\bPromise\.allSettled\b/, 'es.promise.all-settled'],
  [/\bPromise\.any\b/, 'es.promise.any'],
  [/\bPromise\.withResolvers\b/, 'es.promise.with-resolvers'],
  [/\bqueueMicrotask\(/, 'web.queue-microtask'],
  [/\bstructuredClone\(/, 'web.structured-clone'],
  [/\(\?<[=!]/, ''],
  [/\.replaceChildren\(/, ''],
  [/\.toggleAttribute\(/, ''],
  [/\.requestSubmit\(/, ''],
  [/\.randomUUID\(/, ''],
  [/\bnew AbortController\b/, ''],
]

/** These name such functions only to offer them. */
const offering = /node_modules\/(@vue\/reactivity|promise-polyfill)\//

/** Stops a build whose code would break on the oldest web views. */
export function oldWebViews(polyfills: string[]): Plugin {
  function complaintsAbout([id, code]: [id: string, code: string]) {
    return missing
      .filter(([use, polyfill]) => use.test(code) && !polyfills.includes(polyfill))
      .map(([use, polyfill]) => `${id} uses ${use.source}: ${polyfill ? `add '${polyfill}' to the polyfills` : 'write it in another way'}`)
  }

  return {
    name: 'velorn:old-web-views',
    apply: 'build',
    generateBundle(_, bundle) {
      const modules = Object.values(bundle)
        .flatMap(file => (file.type === 'chunk' ? Object.entries(file.modules) : []))
        .map(([id, { code }]): [string, string] => [id, code ?? ''])
        .filter(([id]) => !offering.test(id))
      const complaints = modules.flatMap(complaintsAbout)
      if (complaints.length) this.error('Chrome 64 or iOS 12 would break:\n' + complaints.join('\n'))
    },
  }
}
