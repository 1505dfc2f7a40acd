/*
 * Starts the page within the host app: it puts three names on the window, waits for AppCall.init,
 * and then lets the page follow the host's look and follows while the article loads. If one of
 * start's steps fails, the host shows an alert.
 */
import '@/frame/start/polyfills'
import { firstMoments } from './first-moments'
import '@/frame/markup/markup.css'
import '@/content/article/article.css'
import './styles/page.css'
import './styles/head.css'
import './styles/body.css'
import { AppCall } from './app-call'
import { followHostLook, showArticle } from './article-page'
import { track } from './behaviour-log'
import { openCarDetail } from './body/vehicle-links'
import { checkPackage } from './debug-check'
import { listenToHostFollows } from './head/author-line'
import { messageOf } from './host-events'

/** Under these names the host reaches them. */
Object.assign(window, { AppCall, VeveUtil: { track }, openCarDetail })

/** How long the host may take to say who the reader is. */
const patience = 3000

async function start() {
  if (window.isAndroid) await firstMoments
  await AppCall.init(patience)
  followHostLook()
  listenToHostFollows()
  // It isn't awaited, so its own catch is needed: the one around start wouldn't see this failure.
  showArticle().catch(error => AppCall.alert('信息异常：' + messageOf(error)))
}

if (location.href.includes('mode=debug')) checkPackage().catch(console.warn)
start().catch(error => AppCall.alert('init：' + messageOf(error)))
