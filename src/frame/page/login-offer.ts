import { computed, onMounted, watch } from 'vue'
import { isHandedOver, isLoggedIn } from '../session'
import { messageBox } from '../ui/message-box'
import { askForLogin, requireLogin, wasAskedForLogin } from './login-gate'
import { whilePageOpen } from './page-life'
import { usePageTimers } from './timers'

/**
 * Runs once a login has come that the page lacked when it opened: from the host, in another view, or on the login page
 * while this one was cached. `useDetail` loads again by itself, and so does a `usePagedList` without rows; what is
 * computed from `isLoggedIn` or `getUserInfo` follows.
 */
export function onLogin(react: () => unknown) {
  let isAwaited = !isLoggedIn()

  function check() {
    if (!isLoggedIn()) isAwaited = true
    if (!isAwaited || !isLoggedIn() || isHandedOver()) return
    isAwaited = false
    react()
  }
  whilePageOpen(() => watch(isLoggedIn, check, { immediate: true }))
}

/**
 * Asks for the login when the page opens. A browser's reader who steps back from the login page without one isn't sent
 * there again.
 */
export function useLoginOnOpening() {
  onMounted(() => {
    if (!isLoggedIn() && !wasAskedForLogin()) askForLogin()
  })
}

/** For a page that has nothing to show without a login: asks for it when it opens and at each tap on `logIn`. */
export function useRequiredLogin() {
  useLoginOnOpening()
  return { isSignedIn: computed(isLoggedIn), logIn: () => void requireLogin() }
}

/** Whether the page is in the app with a login. Without one the host is asked for it, once its web view has opened. */
export function useHostLogin() {
  const { after } = usePageTimers()
  if (window.isClient) onMounted(() => after(200, requireLogin))
  return computed(() => window.isClient && isLoggedIn())
}

/** Offers the login soon after the page has opened, and whenever the returned function is called. */
export function useLoginOffer() {
  const { after } = usePageTimers()
  async function offerLogin() {
    if (isLoggedIn()) return
    const answer = await messageBox({
      message: '您尚未登录，请先登录？',
      confirmButtonText: '登录',
      showCancelButton: true,
    })
    if (answer === 'confirm') requireLogin()
  }
  onMounted(() => wasAskedForLogin() || after(800, offerLogin))
  return offerLogin
}
