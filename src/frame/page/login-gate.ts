import { AppCall } from '../host'
import { openAppOrDownload } from '../open-app'
import { hasLoginEnded, isLoggedIn, speaksOfLogin } from '../session'
import { heedLogin } from '../session/storage'
import { goTo } from './go-to'

/** Readers of the web OSS mode like, follow and comment in the browser. */
export const isOssMode = () =>
  sessionStorage.getItem('isNewOss') === 'true' || new URLSearchParams(location.search).get('type') === 'oss'

/** A browser's reader who steps back from the login page must find the page that was left, and no question there. */
export const wasAskedForLogin = () => Boolean(history.state?.askedForLogin)

/** Opens the host's login, in a browser the login page. */
export function askForLogin() {
  if (window.isClient) return AppCall.login()
  history.replaceState({ ...history.state, askedForLogin: true }, '')
  goTo('/login')
}

/** Whether the page is in the app. A browser gets the open-app prompt. */
export function requireApp(): boolean {
  if (!window.isClient) openAppOrDownload()
  return window.isClient
}

/**
 * Whether the reader may go on. Without a login, leads to it and gives false; the reader taps again afterwards.
 * `inApp`: the action belongs to the app, so a browser gets the open-app prompt instead.
 * `social`: it is a like, follow or comment, which the web OSS mode allows in a browser all the same.
 */
export function requireLogin({ inApp = false, social = false } = {}): boolean {
  if (inApp && !(social && isOssMode()) && !requireApp()) return false
  // The host may have stored a login without a word.
  heedLogin()
  if (isLoggedIn()) return true
  askForLogin()
  return false
}

/** Whether the reader may go on. Only a login that has ended leads to the next: a visitor goes on, and the server decides. */
export const renewEndedLogin = () => !hasLoginEnded() || requireLogin()

/**
 * The same, but the app asks a visitor for a login too. For a tap on what is the reader's own: what a browser shows to
 * everybody must not wait for a login. A page that opens has `useHostLogin`.
 */
export const requireHostLogin = () => (window.isClient ? requireLogin() : renewEndedLogin())

/** The same for a tap that asks once more for what was refused, if it was for want of a login. */
export const mayAskAgain = (refusal = '') => !speaksOfLogin(refusal) || renewEndedLogin()
