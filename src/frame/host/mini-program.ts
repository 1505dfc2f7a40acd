/** What the program around the page lets it do, in WeChat's mini programs and in uni-app's. */
interface MiniProgram {
  navigateTo: (page: { url: string }) => void
  navigateBack: (steps: { delta: number }) => void
  switchTab: (page: { url: string }) => void
  postMessage: (message: { data: unknown }) => void
}

interface WechatLocation {
  latitude: number
  longitude: number
}

declare global {
  interface Window {
    /** WeChat's web SDK; its script stands in the head of every page. */
    wx?: {
      miniProgram: MiniProgram
      getLocation: (options: {
        type: 'gcj02'
        success?: (place: WechatLocation) => void
        fail?: (error: unknown) => void
      }) => void
    }
    uni?: MiniProgram
    /** The second native host, which shows some pages to merchants. */
    ReactNativeWebView?: { postMessage: (text: string) => void }
  }
}

/** Opens a page of the mini program that shows this one. */
export const openMiniProgramPage = (url: string) => window.wx?.miniProgram.navigateTo({ url })
