import { onMounted } from 'vue'
import { isLoggedIn } from '../session'
import { messageBox } from '../ui/message-box'
import { requireHostLogin, requireLogin } from './login-gate'
import { usePageTimers } from './timers'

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
