import { createHash } from 'node:crypto'
import { readFileSync } from 'node:fs'
import { dirname, resolve } from 'node:path'
import type { Rolldown } from 'vite'

type Chunk = Rolldown.OutputChunk

/** The files of a chunk and of all that it imports. */
export function filesOf(chunk: Chunk, chunks: Chunk[]) {
  const files = new Set([chunk.fileName])
  for (const file of files) chunks.find(({ fileName }) => fileName === file)?.imports.forEach(next => files.add(next))
  return [...files]
}

/** The lazy pages of a route table: each path up to its first parameter, and the module that it imports. */
export const pagesIn = (table: string) =>
  table
    .split(/\bpath: '/)
    .slice(1)
    .flatMap(route => {
      // Routes that share a page name a constant.
      const constant = route.match(/\bcomponent: (\w+)[,\s]/)?.[1]
      const loader = constant ? table.split(`const ${constant} = `)[1] : route
      const source = loader?.match(/\bimport\('([^']+)'\)/)?.[1]
      return source ? [{ path: route.slice(0, route.search(/\/:|'/)), source }] : []
    })

function pagesOf(entry: Chunk, chunks: Chunk[], named: string[]) {
  const base = entry.name === 'campaign' ? '/zt' : ''
  // The frame's own pages belong to the main entry.
  const tables = (base ? [entry] : chunks.filter(({ fileName }) => named.includes(fileName)))
    .flatMap(({ moduleIds }) => moduleIds)
    .filter(id => id.endsWith('routes.ts'))
  return tables.flatMap(table =>
    pagesIn(readFileSync(table, 'utf8')).flatMap(({ path, source }) => {
      const chunk = chunks.find(({ moduleIds }) => moduleIds.includes(resolve(dirname(table), source)))
      return chunk ? [{ path: base + path, files: filesOf(chunk, chunks).filter(file => !named.includes(file)) }] : []
    }),
  )
}

/** Of two paths that fit the address, the longer one is meant. */
const fetchingScript = (pages: { path: string; files: string[] }[]) =>
  `for (const href of (${JSON.stringify(
    pages.sort((one, other) => other.path.length - one.path.length).map(({ path, files }) => [path + '/', files]),
  )}.find(([path]) => (location.pathname + '/').startsWith(path)) || [0, []])[1])
  document.head.append(Object.assign(document.createElement('link'), { rel: 'preload', as: 'script', href }))`

/**
 * The modules of the page that a visit begins with are fetched while the frame is still on its way. The names for
 * all pages would burden every document, so they stand in small scripts, one for each first letter of an address.
 * Gives these scripts, and the code for the head that asks for the right one.
 */
export function firstPageScripts(entry: Chunk, chunks: Chunk[], named: string[]) {
  const pages = pagesOf(entry, chunks, named)
  // Without them the program works, but starts slowly.
  if (!pages.length) throw new Error(`build/first-page.ts finds no page in the route tables of ${entry.name}.`)
  const scripts = [...new Set(pages.map(({ path }) => path[1]))].map(letter => {
    const source = fetchingScript(pages.filter(({ path }) => path[1] === letter))
    const hash = createHash('sha256').update(source).digest('hex').slice(0, 8)
    return { letter, hash, source, fileName: `assets/pages-${hash}.js` }
  })
  const head = `{
    const hash = ${JSON.stringify(Object.fromEntries(scripts.map(({ letter, hash }) => [letter, hash])))}[location.pathname[1]]
    if (hash) document.head.append(Object.assign(document.createElement('script'), { fetchPriority: 'high', src: 'assets/pages-' + hash + '.js' }))
  }`
  return { scripts, head }
}
