/*
 * Asks the host for `qiyuService`, but only once `requireLogin` has let the reader pass.
 */
import { AppCall } from '@/frame/host'
import { requireLogin } from '@/frame/page'

export function openCustomerService() {
  if (requireLogin({ inApp: true })) AppCall.qiyuService()
}
