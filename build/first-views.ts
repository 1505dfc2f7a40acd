/*
 * Weighs, once the build is written, what a visit downloads when it begins with a given page.
 * Chunks that the route tables load on demand are matched to their page components. Each is joined
 * with the entry's chunks, their static imports, styles and the page's preload script, and the
 * gzipped sizes are summed for a JSON report.
 */
import { mkdirSync, writeFileSync } from 'node:fs'
import { dirname, relative } from 'node:path'
import { gzipSync } from 'node:zlib'
import type { Plugin, Rolldown } from 'vite'

export const firstViewsReport = '.cache/first-views.json'

export interface FirstView {
  page: string
  /** Compressed scripts and styles, in KB. */
  weight: number
  hasChart: boolean
}

function firstViews(bundle: Rolldown.OutputBundle): FirstView[] {
  const files = Object.values(bundle)
  const chunks = files.filter(file => file.type === 'chunk')
  const sizes = new Map(
    files.map(file => [file.fileName, gzipSync(file.type === 'chunk' ? file.code : file.source).length]),
  )
  const forEveryPage = chunks.filter(chunk => chunk.isEntry && chunk.name !== 'campaign')

  function viewOf(page: Rolldown.OutputChunk) {
    // The loop below adds to this set while walking it. A Set also visits late additions, so
    // indirect imports count, and shared ones count once.
    const loaded = new Set([...forEveryPage, page])
    for (const { imports } of loaded)
      chunks.filter(({ fileName }) => imports.includes(fileName)).forEach(chunk => loaded.add(chunk))
    const names = new Set([...loaded].flatMap(chunk => [chunk.fileName, ...(chunk.viteMetadata?.importedCss ?? [])]))
    // Found by its text: fetchingScript writes a path ending in a slash, then the page's files
    // with its own chunk first, as in "/home/",["assets/x.js". A change to that form would
    // silently lower the weight.
    const pageScript = files.find(
      file => file.type === 'asset' && String(file.source).includes(`/",["${page.fileName}"`),
    )
    if (pageScript) names.add(pageScript.fileName)
    return {
      weight: [...names].reduce((sum, name) => sum + (sizes.get(name) ?? 0), 0) / 1000,
      hasChart: [...loaded].some(({ moduleIds }) => moduleIds.some(id => /node_modules\/chart\.js\//.test(id))),
    }
  }

  // The route tables stand in what the entries start with.
  const routed = chunks
    .filter(({ isEntry, name }) => isEntry || name === 'frame')
    .flatMap(chunk => chunk.dynamicImports)

  return chunks.flatMap(chunk => {
    // Without a fitting facade module the search runs from the last module back, as imported
    // modules come before their importers.
    const page =
      routed.includes(chunk.fileName) &&
      [chunk.facadeModuleId ?? '', ...[...chunk.moduleIds].reverse()].find(id => /\/pages\/.*\.vue$/.test(id))
    return page ? [{ page: relative('.', page), ...viewOf(chunk) }] : []
  })
}

/** Notes what each page weighs when a visit begins with it. `scripts/first-views.ts` judges it. */
export const weighFirstViews = (): Plugin => ({
  name: 'velorn:first-views',
  writeBundle(_, bundle) {
    mkdirSync(dirname(firstViewsReport), { recursive: true })
    writeFileSync(firstViewsReport, JSON.stringify(firstViews(bundle)))
  },
})
