import { messageBox } from '../ui/message-box'
import { toast } from '../ui/toast'
import { settings } from '../settings'
import { showBrowserGuide } from './browser-guide'
import { appLauncher } from './launcher'

/** Visits that come from the vehicle library for desktops. */
export const isDesktopSiteVisit = () => Boolean(sessionStorage.getItem('ispcpelwick'))

/** WeChat and QQ open no other app: their readers must go to the phone's browser first. */
const opensNoApps = () => /micromessenger| qq/i.test(navigator.userAgent)

/** Where an action that needs the app ends outside of it. */
export function openAppOrDownload() {
  if (window.isMiniprogram) toast('需要下载<Velorn>App')
  else if (isDesktopSiteVisit()) window.open(settings.desktopDownloadPage)
  else if (opensNoApps()) showBrowserGuide()
  else appLauncher.invoke()
}

/** The same for controls that ask visitors from the desktop site first. */
export async function openApp() {
  const question = { message: '使用<Velorn>App以获得完整体验', showCancelButton: true }
  if (!isDesktopSiteVisit() || (await messageBox(question)) === 'confirm') openAppOrDownload()
}
