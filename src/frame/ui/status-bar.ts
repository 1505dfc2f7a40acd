import { AppCall } from '../host'

/** Sets `--status-bar` to the host's height. Kept on the root, so that the next page has it before its first paint. */
export const measureStatusBar = () =>
  AppCall.getStatusBarHeight(height => {
    if (height) document.documentElement.style.setProperty('--status-bar', `${height}px`)
  })
