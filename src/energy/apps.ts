import { AppCall } from '@/frame/host'
import { requireApp } from '@/frame/page'
import { webOrigin } from '@/frame/server'
import { settings } from '@/frame/settings'

/** The lotteries run in two apps. `source` is the `appSource` of a participant who took part there. */
const thisApp = {
  source: 2,
  name: 'Velorn',
  badge: 'velornweb@2x.png',
  webOrigin,
  mobileSite: settings.mobileSite,
  fanCircleId: Number(settings.fanCircleId),
}
export const parentApp = {
  source: 1,
  name: 'Norvala',
  badge: 'norvalaweb@2x.png',
  webOrigin: settings.parentWebOrigin || webOrigin,
  mobileSite: settings.parentMobileSite,
  fanCircleId: Number(settings.parentFanCircleId),
}

/** The app around the page. A host may say late which one it is. */
export const hostApp = () => (window.isvelornweb ? thisApp : parentApp)
export const otherApp = () => (window.isvelornweb ? parentApp : thisApp)

/** Opens a path of the other app's mobile site inside that app. Gives false when the host can't. */
export function openInOtherApp(path: string) {
  const isAble = AppCall.has('openOtherAppUrlRouter')
  if (isAble) AppCall.openOtherAppUrlRouter({ appUrlRouter: otherApp().mobileSite + path })
  return isAble
}

/** The app's screen on which energy is earned. */
export const openEnergyScreen = () => requireApp() && AppCall.navigate({ type: 'my_energy' })
