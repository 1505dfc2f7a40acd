import { onMounted } from 'vue'
import { askForLogin, usePageTimers } from '@/frame/page'
import { isLoggedIn } from '@/frame/session'

/** Whether the page is in the app with a login. Without one the host is asked for it, once its web view has opened. */
export function useHostLogin() {
  const { after } = usePageTimers()
  if (window.isClient && !isLoggedIn()) onMounted(() => after(200, askForLogin))
  return window.isClient && isLoggedIn()
}
