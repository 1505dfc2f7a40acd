import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

export const polyfills = new URL('../src/frame/start/polyfills.ts', import.meta.url).pathname

/** Functions that the oldest web views lack, Chrome 64 or iOS 12, as code calls them. */
const newer = [
  /\b(globalThis)\b/,
  /\bObject\.(fromEntries|hasOwn|groupBy)\b/,
  /\bPromise\.(allSettled|any|withResolvers|try)\b/,
  /\.(at|flat|flatMap|findLast|findLastIndex|toSorted|toReversed|toSpliced|matchAll|replaceAll|trimStart|trimEnd)\(/,
  /\.(replaceChildren|toggleAttribute|requestSubmit|randomUUID)\(/,
  /\b(structuredClone|queueMicrotask|AbortController)\(/,
]
/** There a pattern that looks behind, or names a Unicode property, is an error that stops the whole module. */
const newerPattern = /\(\?<[=!]|\\p\{/i

/** These name such functions only to offer them. */
const offering = /node_modules\/(@vue\/reactivity|promise-polyfill)\//

/** Stops a build whose code would break on the oldest web views. */
export function oldWebViews(): Plugin {
  const provided = readFileSync(polyfills, 'utf8')

  const complaintsAbout = ([file, code]: [file: string, code: string]) => [
    ...newer
      .flatMap(use => [...code.matchAll(new RegExp(use, 'g'))].map(([, name]) => name))
      .filter(name => !new RegExp(`\\b${name}[(:]`).test(provided))
      .map(name => `${file} uses ${name}: do without, or give it a place in src/frame/start/polyfills.ts`),
    ...(newerPattern.test(code)
      ? [`${file} has a pattern that looks behind or names a Unicode property: write it without`]
      : []),
  ]

  return {
    name: 'velorn:old-web-views',
    apply: 'build',
    generateBundle(_, bundle) {
      const complaints = Object.values(bundle)
        .flatMap(file => (file.type === 'chunk' ? Object.entries(file.modules) : []))
        .map(([file, { code }]): [string, string] => [file, code ?? ''])
        .filter(([file]) => !offering.test(file))
        .flatMap(complaintsAbout)
      if (complaints.length) this.error('Chrome 64 or iOS 12 would break:\n' + complaints.join('\n'))
    },
  }
}
