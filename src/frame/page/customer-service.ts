import { AppCall } from '../host'
import { requireLogin } from './login-gate'

/** Opens the host's chat with customer service, which needs the app and a login. */
export function openCustomerService() {
  if (!requireLogin({ inApp: true })) return
  if (window.isIOS) AppCall.navigate({ type: 'QYPush' })
  else AppCall.qiyuService()
}
