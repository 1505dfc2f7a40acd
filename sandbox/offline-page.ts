/*
 * Answers requests for an offline article page and for the files beside it: a details address gets
 * the HTML from `pageOf` with the host script put first in its head, any other path is read from
 * `folder`, and a failure of either ends as a 404.
 */
import { readFile } from 'node:fs/promises'
import { extname, join } from 'node:path'
import type { Connect } from 'vite'

const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.png': 'image/png',
}

/** The offline article page on the web site. `folder` holds what lies beside the page, `pageOf` gives the page itself. */
export function offlinePage(
  folder: string,
  pageOf: (name: string, address: string) => Promise<string>,
): Connect.NextHandleFunction {
  return async (request, response) => {
    const path = new URL(request.url ?? '/', 'http://stand-in').pathname
    // `/details-cycling` and `/details-cycling.html` both give `details-cycling`; for other paths
    // `name` is undefined.
    const [, name] = /^\/(details-(?:article|cycling))(?:\.html)?$/.exec(path) ?? []
    try {
      const content = name
        ? (await pageOf(name, request.originalUrl ?? '/')).replace(
            '<head>',
            '<head>\n  <script src="/sandbox/host.js"></script>',
          )
        : await readFile(join(folder, path))
      response.setHeader('Content-Type', types[name ? '.html' : extname(path)] ?? 'application/octet-stream')
      response.end(content)
    } catch {
      response.statusCode = 404
      response.end()
    }
  }
}
