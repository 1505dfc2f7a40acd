import { existsSync, readdirSync } from 'node:fs'
import { fileURLToPath } from 'node:url'
import { VantResolver } from '@vant/auto-import-resolver'
import legacy from '@vitejs/plugin-legacy'
import vue from '@vitejs/plugin-vue'
import pxToRem from 'postcss-pxtorem'
import components from 'unplugin-vue-components/vite'
import { loadEnv } from 'vite'
import { defineConfig } from 'vitest/config'
import { entryPages, startUpModules } from './build/entry-pages.ts'
import { weighFirstViews } from './build/first-views.ts'
import { frame, loadedTogether } from './build/joined-modules.ts'
import { ownKitIcons } from './build/kit-icons.ts'
import { oldWebViews, polyfills } from './build/old-web-views.ts'
import { quickModules } from './build/quick-modules.ts'
import { dropBlanksAtTags } from './build/template-blanks.ts'
import { standIns } from './sandbox/plugin.ts'
import { readSettings } from './src/frame/settings.ts'

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

const kitStyles = readdirSync(here('node_modules/vant/es'))
  .map(control => `vant/es/${control}/style/index`)
  .filter(style => existsSync(here(`node_modules/${style}.mjs`)))

/** How sources become modules: in the product, and where the stand-ins show a piece of it by itself. */
const sources = () => ({
  resolve: { alias: { '@': here('src'), '@sandbox': here('sandbox') } },
  plugins: [
    vue({ features: { optionsAPI: false }, template: { compilerOptions: { nodeTransforms: [dropBlanksAtTags] } } }),
    components({ dirs: [], dts: false, resolvers: [VantResolver()] }),
    ownKitIcons(),
  ],
  css: {
    // 1 rem is 100 px on a phone 375 px wide, the width that pages are drawn for. The first paint comes before that root.
    postcss: {
      plugins: [
        pxToRem({
          rootValue: 100,
          propList: ['*'],
          exclude: /[\\/]offline[\\/]/,
          minPixelValue: 1.01,
          selectorBlackList: [/^html$/, /^\.loading-first/],
        }),
      ],
    },
  },
})

export default defineConfig(({ mode }) => ({
  base: './',
  ...sources(),
  plugins: [
    entryPages(readSettings(loadEnv(mode, here('.')))),
    ...sources().plugins,
    // SystemJS, though the oldest web views know native modules: the build is also the app's local package, and the
    // file scheme refuses those.
    legacy({
      targets: ['chrome >= 64', 'ios >= 12'],
      renderModernChunks: false,
      polyfills: false,
      additionalLegacyPolyfills: [polyfills],
    }),
    oldWebViews(),
    quickModules(),
    startUpModules(),
    weighFirstViews(),
    standIns(sources),
  ],
  build: {
    outDir: process.env.OUT_DIR ?? 'dist/localWebHTML',
    emptyOutDir: true,
    modulePreload: false,
    cssTarget: ['chrome64', 'ios12'],
    rolldownOptions: {
      checks: { bundlerTimings: false },
      // A page gets those parts of the toolkit that it uses, not all that the index names.
      treeshake: { moduleSideEffects: [{ test: /src\/frame\/page\/[\w-]+\.ts$/, sideEffects: false }] },
      input: { main: here('index.html'), campaign: here('ztIndex.html') },
      output: {
        codeSplitting: {
          groups: [frame, ...loadedTogether],
        },
      },
    },
  },
  // Found only while browsing, these would make the development server reload the page.
  optimizeDeps: {
    entries: ['*.html', 'offline/page.html', 'sandbox/pieces/index.html', 'src/**/*.vue'],
    include: ['uqr', 'vant/es', ...kitStyles],
  },
  server: { host: '127.0.0.1', port: Number(process.env.PORT ?? 5173) },
  preview: { host: '127.0.0.1', port: Number(process.env.PORT ?? 4173) },
  test: { environment: 'happy-dom', include: ['{src,offline,sandbox,build}/**/*.test.ts'] },
}))
