/*
 * Serves one HTML page for the addresses below "/pieces", in two ways. The development server
 * reads the page from disk and transforms it per request; the preview server bundles it in memory
 * on the first request and answers from a map of file names. The client's router then picks the
 * piece from the address.
 */
import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import { build, type PreviewServer, type UserConfig, type ViteDevServer } from 'vite'

/**
 * Relative to the project's root. The same string is the build's input and the key under which the
 * built HTML is found again.
 */
const page = 'sandbox/pieces/index.html'

/** Shows the model pages, and the pieces and states that no page shows, at "/pieces/..." */
export function servePieces({ config, middlewares, transformIndexHtml }: ViteDevServer) {
  middlewares.use('/pieces', async (_, response) => {
    response.setHeader('Content-Type', 'text/html; charset=utf-8')
    response.end(await transformIndexHtml(`/${page}`, await readFile(join(config.root, page), 'utf8')))
  })
}

async function buildPieces(sources: UserConfig) {
  const result = await build({
    ...sources,
    configFile: false,
    logLevel: 'error',
    base: '/pieces/',
    build: { write: false, rolldownOptions: { input: page } },
  })
  // A build may give an array, a single result or a watcher. A watcher has no "output" and counts
  // as no files.
  const outputs = Array.isArray(result) ? result : 'output' in result ? [result] : []
  return new Map(
    outputs.flatMap(({ output }) =>
      output.map(file => [file.fileName, file.type === 'chunk' ? file.code : file.source] as const),
    ),
  )
}

const types: Record<string, string> = { js: 'text/javascript', css: 'text/css', svg: 'image/svg+xml' }

/** The same beside the built program, which doesn't hold them: built when first asked for. */
export function serveBuiltPieces({ middlewares }: PreviewServer, sources: () => UserConfig) {
  let built: ReturnType<typeof buildPieces> | undefined
  middlewares.use('/pieces', async (request, response, next) => {
    try {
      const files = await (built ??= buildPieces(sources()))
      // The mount has already cut "/pieces" off, so "/pieces/assets/a.js" becomes "assets/a.js",
      // the form of the map's keys.
      const path = (request.url ?? '/').slice(1)
      response.setHeader('Content-Type', `${types[path.split('.')[1]] ?? 'text/html'}; charset=utf-8`)
      // A route such as "feed" is no built file, so it gets the page, and having no ending it is
      // sent as text/html.
      response.end(files.get(path) ?? files.get(page))
    } catch (error) {
      next(error)
    }
  })
}
