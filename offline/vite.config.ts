/*
 * Builds one script and one stylesheet with fixed names and writes two HTML pages beside them that
 * load both by relative path. The names in packagePages and in the output options must agree, or
 * the pages ask for files that aren't there.
 */
import { readFileSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { defineConfig, type Plugin } from 'vite'
import { oldWebViews } from '../build/old-web-views.ts'
import { readAhead } from '../build/quick-modules.ts'

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** The page as the file scheme can open it, once for each kind of record. */
function packagePages(): Plugin {
  return {
    name: 'velorn:package-pages',
    generateBundle() {
      // Browsers don't load module scripts by the file scheme, so a plain tag takes the place of
      // the page's own. The dot stops at line ends: that tag must stand on one line of page.html.
      const source = readFileSync(here('page.html'), 'utf8')
        .replace('</head>', '  <link rel="stylesheet" href="./details-article.css">\n</head>')
        .replace(/<script .*<\/script>/, '<script src="./details-article.js"></script>')
      for (const name of ['details-article', 'details-cycling'])
        this.emitFile({ type: 'asset', fileName: `${name}.html`, source })
    },
  }
}

/** The folder that the host app keeps in its local package. */
export default defineConfig({
  root: here('.'),
  envDir: here('..'),
  resolve: { alias: { '@': here('../src') } },
  plugins: [oldWebViews(), packagePages()],
  build: {
    outDir: here('../dist/EssayWeb/detail'),
    emptyOutDir: true,
    target: ['chrome64', 'ios12'],
    modulePreload: false,
    cssCodeSplit: false,
    rolldownOptions: {
      input: here('main.ts'),
      output: {
        format: 'iife',
        postBanner: readAhead,
        entryFileNames: 'details-article.js',
        assetFileNames: 'details-article[extname]',
      },
    },
  },
})
