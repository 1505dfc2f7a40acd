import { readFileSync } from 'node:fs'
import { join } from 'node:path'
import type { Plugin } from 'vite'
import type { Settings } from '../src/frame/settings'
import { filesOf, firstPageScripts } from './first-page.ts'

const folder = import.meta.dirname

/**
 * Both entry pages are one document, `document.html`; each names only its entry module.
 * Beside them the build gets `demo.html`, a plain page that tries the jump to the App Store.
 */
export function entryPages(settings: Settings): Plugin {
  const loadingPicture = 'data:image/png;base64,' + readFileSync(join(folder, 'loading.png'), 'base64')

  function documentFor(entry: string) {
    const values: Record<string, string> = {
      entry,
      loadingPicture,
      appStoreId: settings.appStoreId,
      appIcon: settings.picturesBase + 'icon.png',
      wechatSdk: settings.wechatSdk,
      mobileHome: settings.webOrigin + '/',
    }
    return readFileSync(join(folder, 'document.html'), 'utf8').replace(
      /%(\w+)%/g,
      (mark, name: string) => values[name] ?? mark,
    )
  }

  return {
    name: 'velorn:entry-pages',
    transformIndexHtml: {
      order: 'pre',
      handler: html => html.replace(/<!-- document: (\S+) -->/, (_, entry: string) => documentFor(entry)),
    },
    generateBundle(_, bundle) {
      if ('demo.html' in bundle) return
      const page = readFileSync(join(folder, 'demo.html'), 'utf8').replace(/%appStoreId%/g, settings.appStoreId)
      this.emitFile({ type: 'asset', fileName: 'demo.html', source: page })
    },
  }
}

/**
 * The built pages name their modules at the very end: what every visit needs is fetched from the head on.
 * The file scheme refuses scripts that are marked `crossorigin`.
 */
export function startUpModules(): Plugin {
  const written: { fileName: string; source: string }[] = []
  return {
    name: 'velorn:start-up-modules',
    enforce: 'post',
    generateBundle: {
      order: 'post',
      handler() {
        for (const { fileName, source } of written.splice(0)) this.emitFile({ type: 'asset', fileName, source })
      },
    },
    transformIndexHtml: {
      order: 'post',
      handler(html, { chunk, bundle = {} }) {
        if (!chunk) return html
        const chunks = Object.values(bundle).filter(file => file.type === 'chunk')
        const files = filesOf(chunk, chunks)
        const { scripts, head } = firstPageScripts(chunk, chunks, files)
        written.push(...scripts)
        const tags = [
          ...files.map(file => `<link rel="preload" as="script" href="./${file}">`),
          `<script>${head}</script>`,
        ]
        return html.replace(/ crossorigin(?=[ >])/g, '').replace('<!-- start-up modules -->', () => tags.join('\n'))
      },
    },
  }
}
