// Also imported by the entries, but the build may run this module before their own code.
import '../start/guard-storage'

/** What surrounds the page. Set once, when the host client loads; pages read them on `window`. */
export interface HostFlags {
  isIOS: boolean
  isAndroid: boolean
  isHarmonyos: boolean
  /** Inside the host app, unless the address says `isClient=false`. */
  isClient: boolean
  /** Opened from the app's local package. */
  isFile: boolean
  /** Inside a mini program's web view. */
  isMiniprogram: boolean
  isWX: boolean
  /** Opened from a shared address. */
  isShare: boolean
  /** Inside this app, not inside the maker's other one. Only the host can tell, and sets it. */
  isvelornweb: boolean
}

declare global {
  interface Window extends HostFlags {
    /** Set by WeChat in the web views of mini programs; on Android only after the page has started. */
    __wxjs_environment?: string
  }
}

/** The host shows the page, whatever `isClient=false` tells the page itself. */
export const isInsideHost = (agent = navigator.userAgent, address = location.href) =>
  /norvala\/(ios|android)/i.test(agent) || address.includes('isClient=true')

export function readFlags(agent: string, address: string): HostFlags {
  const lowerAgent = agent.toLowerCase()
  const query = new URLSearchParams(address.split('#')[0].split('?')[1])
  return {
    isIOS: lowerAgent.includes('mac'),
    isAndroid: lowerAgent.includes('android'),
    isHarmonyos: lowerAgent.includes('harmony'),
    isClient: isInsideHost(agent, address) && !address.includes('isClient=false'),
    isFile: address.startsWith('file://'),
    isMiniprogram:
      window.__wxjs_environment === 'miniprogram' ||
      lowerAgent.includes('miniprogram') ||
      sessionStorage.getItem('isMiniprogram') === 'true',
    isWX: lowerAgent.includes('micromessenger'),
    isShare: query.has('share') || query.has('isShare'),
    isvelornweb: Boolean(window.isvelornweb),
  }
}
