import '@/frame/start/polyfills'
import '@/content/article/article.css'
import './styles/page.css'
import './styles/body.css'
import { createApp } from 'vue'
import { AppCall } from './app-call'
import ArticlePage from './ArticlePage.vue'
import { track } from './behaviour-log'
import { openCarDetail } from './body/vehicle-links'
import { checkPackage } from './debug-check'
import { messageOf } from './host-events'
import { wait } from './wait'

/** Under these names the host reaches them. */
Object.assign(window, { AppCall, VeveUtil: { track }, openCarDetail })

/** How long the host may take to say who the reader is. */
const patience = 3000

async function start() {
  // Android hosts take nothing in their web view's first moments.
  if (window.isAndroid) await wait(50)
  await Promise.race([AppCall.init(), wait(patience)])
  createApp(ArticlePage).mount('#app')
}

if (location.href.includes('mode=debug')) checkPackage().catch(console.warn)
start().catch(error => AppCall.alert('init：' + messageOf(error)))
