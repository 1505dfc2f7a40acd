import { AppCall } from '@/frame/host'
import { openAppOrDownload } from '@/frame/open-app'
import { toast } from '@/frame/ui/toast'
import type { InspectionStore } from './records'

/** Maps, payment and the service's mini program need the app. A browser's reader is invited into it. */
export function requireApp() {
  if (!window.isClient) openAppOrDownload()
  return window.isClient
}

export function navigateToStore({ location, orgName, orgAddr }: InspectionStore) {
  const [latitude, longitude] = [Number(location.latitude), Number(location.longitude)]
  if (!latitude) toast('定位信息不存在！')
  else if (requireApp()) AppCall.hvPositionNavigation({ latitude, longitude, orgName, orgAddr })
}

export const contactService = () => requireApp() && AppCall.jumpApplet('/pages/webview/hvnext')
