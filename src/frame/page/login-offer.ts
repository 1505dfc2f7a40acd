import { inject, onMounted } from 'vue'
import { isLoggedIn } from '../session'
import { messageBox } from '../ui/message-box'
import { usePageListener } from './listener'
import { requireHostLogin, requireLogin } from './login-gate'
import { onUncovered } from './page-life'
import { usePageTimers } from './timers'

/** Runs once a login has come that the page lacked when it opened: from the host, or in another view. */
export function onLogin(react: () => unknown) {
  let isAwaited = !isLoggedIn()

  function check() {
    if (!isAwaited || !isLoggedIn()) return
    isAwaited = false
    react()
  }

  usePageListener('storage', check)
  onUncovered(check)
}

/** For a page that has nothing to show without a login: it starts anew once one has come. */
export function useReloadOnLogin() {
  const reload = inject('reload', () => location.reload())
  onLogin(reload)
  return reload
}

/** The same, for a page that asks for the login when it opens and at each tap on `logIn`. */
export function useRequiredLogin() {
  const reload = useReloadOnLogin()
  return { isSignedIn: requireLogin(), logIn: () => requireLogin() && reload() }
}

/** Whether the page is in the app with a login. Without one the host is asked for it, once its web view has opened. */
export function useHostLogin() {
  const { after } = usePageTimers()
  onMounted(() => after(200, requireHostLogin))
  return window.isClient && isLoggedIn()
}

/** Offers the login soon after the page has opened, and whenever the returned function is called. */
export function useLoginOffer() {
  const { after } = usePageTimers()
  async function offerLogin() {
    if (isLoggedIn()) return
    if ((await messageBox({ message: '您尚未登录，请先登录？', confirmButtonText: '登录' })) === 'confirm')
      requireLogin()
  }
  onMounted(() => after(800, offerLogin))
  return offerLogin
}
