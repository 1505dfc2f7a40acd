import { createApp, type App } from 'vue'
import type { Router } from 'vue-router'
import { AppCall } from '../host'
import { underMask } from '../page/loading-mask'
import { hasReaderChanged, startPagesOfReader } from '../session'
import { rootStore, useFrameStore } from '../store'
import { loadDrawings } from '../ui/empty-states'
import './lost-videos'
import { setupApp } from './setup-app'
import RootComponent from './RootComponent.vue'

declare global {
  interface Window {
    /** For pages that install a plugin of their own. */
    $vueApp?: App
  }
}

const patience = 3000

/** Waits for the host to tell who the reader is, but not for ever: a late answer is heeded when it comes. */
const initApp = () => Promise.race([AppCall.init(), new Promise(resolve => setTimeout(resolve, patience))])

/** A visit in the web OSS mode stays in it. */
function enterOssMode() {
  if (new URLSearchParams(location.search).get('type') === 'oss') sessionStorage.setItem('isNewOss', 'true')
  useFrameStore(rootStore).isOss = sessionStorage.getItem('isNewOss') === 'true'
}

/** Pages show and keep in memory what is their reader's: for another one they start anew. */
function watchReader(router: Router) {
  function startAnew() {
    if (!hasReaderChanged()) return
    // No tap counts until the new document has come.
    underMask(new Promise(() => {}))
    location.reload()
  }
  const startAnewIfShown = () => document.hidden || startAnew()
  startPagesOfReader()
  document.addEventListener('visibilitychange', startAnewIfShown)
  // Somebody may log in in a window beside this one. In the app each view has its reader from the host, which may name
  // different ones: two views in sight would start each other anew without end.
  if (!window.isClient) window.addEventListener('storage', startAnewIfShown)
  // The way back from the login page has ended.
  router.afterEach(startAnew)
}

async function start(router: Router) {
  try {
    await initApp()
    const app = createApp(RootComponent)
    window.$vueApp = app
    setupApp(app)
    app.use(rootStore)
    enterOssMode()
    watchReader(router)
    app.use(router)
    app.mount('#app')
    // The page's own module is still on its way when the root is mounted.
    await router.isReady()
    loadDrawings()
  } catch (error) {
    console.log(error)
  } finally {
    document.querySelector('.loading-first')?.remove()
  }
}

/** Starts the program once, when the page has loaded or at once when it has already. */
export function startWhenLoaded(router: Router) {
  if (document.readyState === 'complete') start(router)
  else window.onload = () => start(router)
}
