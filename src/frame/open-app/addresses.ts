import { withoutSession, withQuery } from '../address'
import { webOrigin } from '../server'
import { settings } from '../settings'
import { rootStore, useFrameStore } from '../store'
import { keptPackage } from './package-address'

const isOn = (page: string) => location.pathname.replace(/\/$/, '') === page
const withoutHash = (address: string) => address.split('#')[0]

/** The page of the maker's second app, which has no scheme of its own to open it by. */
const isForBrandApp = () => isOn('/downloadPrise')

/** Inside the app its readers are there already; only who asks for a download still gets one. */
export const isLaunchNeeded = () => !window.isClient || isOn('/download') || isForBrandApp()

/** The target that the page on screen has named with `updateOpenApps`; an earlier page's doesn't count. */
export function namedTarget() {
  const { openApps } = useFrameStore(rootStore)
  return openApps && withoutHash(openApps.href) === withoutHash(location.href) ? openApps : undefined
}

/** What the app is asked to open: the page on screen, or what that page has named in its place. Empty when nothing can be opened. */
export function appAddress() {
  if (window.isClient || isForBrandApp()) return ''
  const here = withoutSession(location.href)
  const { type, id, url = here, title } = namedTarget() ?? {}
  return withQuery(`${settings.appScheme}${settings.appDeepLinkHost}/`, {
    jumpUrl: withoutSession(url),
    type,
    id,
    title,
  })
}

/** Where the app is to be had: the store on iOS, elsewhere the package that a download page has found, or that page. */
export function downloadAddress() {
  const forBrandApp = isForBrandApp()
  if (window.isIOS)
    return `https://apps.apple.com/cn/app/id${forBrandApp ? settings.brandAppStoreId : settings.appStoreId}`
  const { path, channelName } = keptPackage()
  if (path && (channelName === settings.brandAppPackage) === forBrandApp) return path
  if (forBrandApp) return settings.brandAppPackagePage
  return isOn('/download') ? settings.androidPackagePage : `${webOrigin}/download`
}
