import { settings } from '../settings'

/** Prefixes that API modules build addresses from. */
export const apiBase = {
  BASE: settings.mainApi,
  ACTIVITY: settings.campaignApi,
  ACTIVITYMALL: settings.campaignMallApi,
}

export const RESURL = settings.resourceBase
export const ACTIVITYURL = settings.campaignSignUpApi
export const ACTIVITYMALLURL = settings.campaignMallApi

/** The mobile web site's origin, without a slash at its end. */
export const webOrigin =
  settings.webOrigin || (location.protocol === 'file:' ? 'http://127.0.0.1:5173' : location.origin)
export const WAPURL = webOrigin

const apis = [...Object.values(apiBase), ACTIVITYURL]
const baseOf = (address: string) => [...apis, RESURL].find(base => address.startsWith(base))

/** The program's own APIs: only they get the reader's token. The resource host serves plain files. */
export const isOwnApi = (address: string) => apis.some(base => address.startsWith(base))

/** A path without a base belongs to the main API. One slash stands between a base and its path. */
export function toApiAddress(path: string) {
  const base = baseOf(path)
  if (!base && /^([a-z][\w+.-]*:|\/\/)/i.test(path)) return path
  return (base ?? apiBase.BASE) + path.slice(base?.length ?? 0).replace(/^\/+/, '')
}
