import { withoutSession } from '../address'
import { loadScript } from '../load-script'
import { settings } from '../settings'
import { downloadAddress } from './addresses'
import { linkWakeUp, schemeWakeUp } from './wake-up-address'

interface PreparedLink {
  /** How the service would open the app. */
  solution?: { type: string; wakeupUrl: string }
}

interface LinkDescription {
  id: string
  data: { channel: string; params: string }
  selector: string
  timeout: number
  auto: boolean
  useOpenInBrowerTips: 'default'
  proxyOpenDownload: (defaultAction: () => void, link: PreparedLink) => void
  onready: (link: PreparedLink) => void
}

/** The U-Link web SDK. */
interface DeepLinkService {
  (links: LinkDescription[]): void
  isWechat: boolean
  isQQ: boolean
  isAndroid: () => boolean
}

declare global {
  interface Window {
    ULink?: DeepLinkService
  }
}

export async function loadDeepLinks() {
  await loadScript(settings.deepLinkScript)
  if (!window.ULink) throw new Error('资源加载失败')
  return window.ULink
}

interface AppLink {
  id: string
  channel: string
  /** The button whose taps the service takes over. */
  selector: string
  /** Tries to open the app without a tap. */
  auto: boolean
  /** The page that the visitor came from. */
  originUrl: string
  /** The package that the link itself names. */
  downUrl: string
}

/** Hands a link to the service, which opens the app on the page that the visitor came from. */
export function followAppLink(service: DeepLinkService, { id, channel, selector, auto, originUrl, downUrl }: AppLink) {
  service([
    {
      id,
      data: { channel, params: JSON.stringify({ jumpUrl: originUrl }) },
      selector,
      timeout: 3000,
      auto,
      useOpenInBrowerTips: 'default',
      proxyOpenDownload(defaultAction, { solution }) {
        if (solution?.type !== 'scheme') return
        if (service.isWechat || service.isQQ) defaultAction()
        else location.assign(downUrl || downloadAddress())
      },
      onready(link) {
        console.log('ready', link)
        if (!link.solution) return
        const { wakeupUrl } = link.solution
        const page = originUrl || withoutSession(location.href)
        link.solution.wakeupUrl = service.isAndroid() ? schemeWakeUp(wakeupUrl) : linkWakeUp(wakeupUrl, page)
      },
    },
  ])
}
