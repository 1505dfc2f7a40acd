import { loadScript } from '@/frame/load-script'
import { plainGet } from '@/frame/server/plain-get'
import { record, text } from '@/frame/server/read'
import { settings } from '@/frame/settings'
import { site } from './addresses'
import { AppCall } from './app-call'

declare global {
  interface Window {
    /** The console that testers open on their phone. */
    VConsole?: new () => object
  }
}

/** Opens the phone's console and tells there whether the local package is the newest one. */
export async function checkPackage() {
  await loadScript(site(settings.debugConsole))
  if (window.VConsole) new window.VConsole()
  const { code, data } = record(await plainGet(site('/static/versions.json')))
  const online = code === 0 ? text(record(data).version) : ''
  console.log('线上版本：' + online)
  AppCall.getOfflinePackageVersion(local =>
    local === online ? console.warn('新版本：' + online) : console.warn('旧版本：' + local),
  )
}
