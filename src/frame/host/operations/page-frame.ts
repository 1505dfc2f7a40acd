import { client } from '../client'
import { parseHostValue } from '../json'
import { send } from '../send'

let pendingTitle: number | undefined
/** A page that is left takes its unsent title with it. */
export const dropPendingTitle = () => clearTimeout(pendingTitle)

/** The title bar, the status bar and the web view around the page. */
export const pageFrameOperations = {
  /** Hosts take a title only a moment after the page has opened. A newer title replaces one not sent yet. */
  setTitle(title = '') {
    clearTimeout(pendingTitle)
    pendingTitle = window.setTimeout(() => send('setTitle', title), 100)
  },
  /** Shows or hides the host's title bar, for pages that draw their own. */
  setHeadState: (shown: boolean) => send('setHeadState', shown),
  /** 1: dark text on a light page top; 2: light text on a dark one. */
  changeStatusBarColor: (color: { type: 1 | 2 }) => send('changeStatusBarColor', color),
  getStatusBarHeight: (callback: (height: number) => void) =>
    send('getStatusBarHeight', {}, (answer: unknown) => callback(Number(parseHostValue(answer)) || 0)),
  changeOrientation: (orientation: '1') => send('changeOrientation', orientation),
  /** A button at the right of the title bar; `showStatus` false removes it. */
  navigationRightArea: (button: TitleBarButton | { showStatus: false }) => send('navigationRightArea', button),
  alert(message: unknown) {
    const text = message && typeof message === 'object' ? JSON.stringify(message) : String(message)
    if (!client.has('alert')) console.log('AppCall.alert：', text)
    return client.call('alert', text)
  },
  close: () => send('close'),
  /** Negative steps go back, positive ones forward, within the same web view. */
  back: (steps: number) => send('back', steps),
  /** The host measures how long a page is shown. */
  postDurationTack: (duration: { type: 'update' | 'close'; eId: string; eventContent?: string }) =>
    send('postDurationTack', duration),
}

export interface TitleBarButton {
  title: string
  imgIcon: string
  link: string
  eventId: string
  needLogin: '0' | '1'
  showStatus: boolean
}
