import { readFile } from 'node:fs/promises'
import { join } from 'node:path'
import type { IncomingMessage, ServerResponse } from 'node:http'
import { build, createServerModuleRunner, type Connect, type Plugin, type UserConfig } from 'vite'
import { loadServers, serversModule, type StandInServers } from './load.ts'
import { offlinePage } from './offline-page.ts'
import { serveBuiltPieces, servePieces } from './pieces/serve.ts'
import { drawPicture } from './pictures.ts'
import { staticFiles } from './static-files.ts'
import { serveVideo } from './video.ts'
import { nameVisitor } from './visitor.ts'

const folder = import.meta.dirname

/** Scripts that a page would load from outside, or that the host puts into it, by the name of their source. */
const scripts = new Map<string, Promise<string>>()

/**
 * Builds one script in memory. The "iife" format lets a plain script tag run it without modules,
 * and only the code of the first output is returned.
 */
async function bundle(source: string) {
  const result = await build({
    configFile: false,
    logLevel: 'error',
    build: {
      write: false,
      minify: false,
      lib: { entry: join(folder, source), formats: ['iife'], name: 'standIn' },
    },
  })
  const [{ output }] = Array.isArray(result) ? result : 'output' in result ? [result] : []
  return output[0].code
}

/**
 * Keeps the promise rather than the text, so requests that arrive during a build share it instead
 * of starting another.
 */
const scriptOf = (source: string) => {
  const script = scripts.get(source) ?? bundle(source)
  scripts.set(source, script)
  return script
}

const isPage = (path: string) => !/\.\w+$/.test(path) && !/^\/(@|node_modules|src|sandbox)/.test(path)

/** `pageOf` gives the text of an entry page, as the server at hand builds or keeps it. */
function serve(
  servers: () => Promise<StandInServers>,
  pageOf: (entry: string, address: string) => Promise<string>,
): Connect.NextHandleFunction {
  async function respond(request: IncomingMessage, response: ServerResponse): Promise<boolean> {
    // Asked anew for each request, since the development server replaces the servers after a
    // change.
    const { answerCall, examples } = await servers()
    // Calls come before pages: an address like "/api/goods" has no ending either and would
    // otherwise be answered with HTML. When this gives true, the response has already been
    // written.
    if (await answerCall(request, response)) return true
    const path = decodeURIComponent(new URL(request.url ?? '/', 'http://stand-in').pathname)
    const send = (type: string, content: string) => {
      response.setHeader('Content-Type', `${type}; charset=utf-8`)
      response.end(content)
      return true
    }
    if (path.startsWith('/static/img/')) return send('image/svg+xml', drawPicture(path, request.url?.split('?')[1]))
    if (path in staticFiles) return send(staticFiles[path].type, staticFiles[path].content)
    if (path === '/sandbox/host.js') return send('text/javascript', await scriptOf('host/main.ts'))
    if (path === '/sandbox/shell.js') return send('text/javascript', await scriptOf('host/shell/main.ts'))
    if (path === '/sandbox/all-pages.js') return send('text/javascript', await scriptOf('all-pages/main.ts'))
    if (path === '/sandbox/examples.json') return send('application/json', JSON.stringify(examples))
    if (path === '/all-pages') return send('text/html', await readFile(join(folder, 'all-pages/index.html'), 'utf8'))
    // "/outside/map.js" is bundled from "outside/map.ts" in this folder.
    if (path.startsWith('/outside/'))
      return send('text/javascript', await scriptOf(path.slice(1).replace(/\.js$/, '.ts')))
    if (!isPage(path)) return false
    if (/[?&]as=(android|ios)\b/.test(request.url ?? ''))
      return send('text/html', await readFile(join(folder, 'host/shell/shell.html'), 'utf8'))
    // "/zt" and "/zt/a" get ztIndex.html, while "/ztx" gets index.html.
    const entry = /^\/zt(\/|$)/.test(path) ? 'ztIndex.html' : 'index.html'
    const page = await pageOf(entry, request.url ?? '/')
    // Put right after the opening head tag, the host's script runs before the scripts that follow
    // it in the page.
    return send('text/html', page.replace('<head>', '<head>\n  <script src="/sandbox/host.js"></script>'))
  }
  return (request, response, next) => {
    // Only false leads on to the next middleware. A failure goes there too, as its error.
    respond(request, response).then(done => done || next(), next)
  }
}

/** Puts the stand-ins behind the program, while it is developed and when its build is tried. */
export function standIns(sources: () => UserConfig): Plugin {
  return {
    name: 'velorn:stand-ins',
    configureServer(server) {
      const root = server.config.root
      // With hot updates off, the runner keeps the modules it has loaded until the watcher below
      // clears them.
      const runner = createServerModuleRunner(server.environments.ssr, { hmr: false })
      let servers: Promise<StandInServers> | undefined
      // A changed stand-in answers the next request; the visitors' memory starts anew.
      server.watcher.on('all', (_, file) => {
        if (!file.startsWith(folder)) return
        scripts.clear()
        server.environments.ssr.moduleGraph.invalidateAll()
        runner.clearCache()
        servers = undefined
      })
      server.middlewares.use(nameVisitor)
      server.middlewares.use('/static/video/', serveVideo)
      // Must stand before the general handler, which would take "/pieces/feed" for a page of the
      // program and send index.html. The same holds for the offline page below.
      servePieces(server)
      server.middlewares.use(
        '/EssayWeb/detail',
        offlinePage(join(root, 'offline/public'), async (_, address) =>
          server.transformIndexHtml(
            '/offline/page.html',
            await readFile(join(root, 'offline/page.html'), 'utf8'),
            address,
          ),
        ),
      )
      // The first request after a start or a change imports the servers; requests that come
      // meanwhile wait for the same promise.
      server.middlewares.use(
        serve(
          () => (servers ??= runner.import<StandInServers>(serversModule)),
          async (entry, address) =>
            server.transformIndexHtml(`/${entry}`, await readFile(join(root, entry), 'utf8'), address),
        ),
      )
    },
    async configurePreviewServer(server) {
      // Awaited before any middleware is added, so these servers keep their state for as long as
      // the preview runs.
      const servers = await loadServers()
      const built = join(server.config.root, server.config.build.outDir)
      const offline = join(server.config.root, 'dist/EssayWeb/detail')
      server.middlewares.use(nameVisitor)
      server.middlewares.use('/static/video/', serveVideo)
      serveBuiltPieces(server, sources)
      server.middlewares.use(
        '/EssayWeb/detail',
        offlinePage(offline, name => readFile(join(offline, `${name}.html`), 'utf8')),
      )
      server.middlewares.use(
        serve(
          async () => servers,
          entry => readFile(join(built, entry), 'utf8'),
        ),
      )
    },
  }
}
