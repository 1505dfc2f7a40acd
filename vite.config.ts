import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import legacy from '@vitejs/plugin-legacy'
import vue from '@vitejs/plugin-vue'
import pxToRem from 'postcss-pxtorem'
import components from 'unplugin-vue-components/vite'
import { loadEnv } from 'vite'
import { defineConfig } from 'vitest/config'
import { entryPages, startUpModules } from './build/entry-pages.ts'
import { ownKitIcons } from './build/kit-icons.ts'
import { oldWebViews } from './build/old-web-views.ts'
import { standIns } from './sandbox/plugin.ts'
import { readSettings } from './src/frame/settings.ts'

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** What the code and its libraries call and Chrome 64 or iOS 12 lacks. Finding them by usage brings five times as much. */
const polyfillsInUse = [
  'es.global-this', 'es.array.at', 'es.array.flat', 'es.array.flat-map', 'es.array.find-last',
  'es.object.from-entries', 'es.object.has-own', 'es.string.match-all', 'es.string.replace-all', 'es.string.at-alternative',
]

export default defineConfig(({ mode }) => ({
  base: './',
  resolve: { alias: { '@': here('src'), '@sandbox': here('sandbox') } },
  plugins: [
    entryPages(readSettings(loadEnv(mode, here('.')))),
    vue(),
    components({ dirs: [], dts: false, resolvers: [VantResolver()] }),
    ownKitIcons(),
    legacy({
      targets: ['chrome >= 64', 'ios >= 12'],
      renderModernChunks: false,
      polyfills: polyfillsInUse,
    }),
    oldWebViews(polyfillsInUse),
    startUpModules(),
    standIns(),
  ],
  css: {
    // 1 rem is 100 px on a phone 375 px wide, the width that pages are drawn for. The first paint comes before that root.
    postcss: { plugins: [pxToRem({ rootValue: 100, propList: ['*'], minPixelValue: 1.01, selectorBlackList: [/^html$/, /^\.loading-first/] })] },
  },
  build: {
    outDir: process.env.OUT_DIR ?? 'dist/localWebHTML',
    emptyOutDir: true,
    rolldownOptions: {
      checks: { bundlerTimings: false },
      input: { main: here('index.html'), campaign: here('ztIndex.html') },
      // What both entries start with is one module that they share.
      output: { codeSplitting: { groups: [{ name: 'frame', tags: ['$initial'], minShareCount: 2 }] } },
    },
  },
  server: { host: '127.0.0.1', port: Number(process.env.PORT ?? 5173) },
  preview: { host: '127.0.0.1', port: Number(process.env.PORT ?? 4173) },
  test: { environment: 'happy-dom', include: ['{src,offline,sandbox,build}/**/*.test.ts'] },
}))
