import { withoutSession } from '../address'
import { AppCall } from '../host'
import { messageBox } from '../ui/message-box'
import { toast } from '../ui/toast'
import { settings } from '../settings'
import { isLaunchNeeded, namedTarget } from './addresses'
import { showBrowserGuide } from './browser-guide'
import { appLauncher } from './launcher'

/** Visits that come from the vehicle library for desktops. */
export const isDesktopSiteVisit = () => Boolean(sessionStorage.getItem('ispcpelwick'))

/** WeChat and QQ open no other app: their readers must go to the phone's browser first. */
const opensNoApps = () => /micromessenger| qq/i.test(navigator.userAgent)

/** Inside the app the host takes the page's target. A host that lacks the operation answers false. */
function openInHost() {
  const target = namedTarget()
  const isTaken =
    target &&
    AppCall.navigate({ type: 'url_router_link', jumpUrl: withoutSession(target.url ?? target.href) }) !== false
  if (!isTaken) toast('当前版本暂不支持')
}

/** Where an action ends that only the app's own screens can do. */
export function openAppOrDownload() {
  if (window.isMiniprogram) toast('需要下载<Velorn>App')
  else if (!isLaunchNeeded()) openInHost()
  else if (isDesktopSiteVisit()) window.open(settings.desktopDownloadPage)
  else if (opensNoApps()) showBrowserGuide()
  else appLauncher.invoke()
}

/** The same for controls that ask visitors from the desktop site first. */
export async function openApp() {
  const question = { message: '使用<Velorn>App以获得完整体验', showCancelButton: true }
  if (!isDesktopSiteVisit() || (await messageBox(question)) === 'confirm') openAppOrDownload()
}
