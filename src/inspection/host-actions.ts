/*
 * Hands a store's position to the host app for navigation and opens the contact applet. Both go
 * ahead only when `requireApp` returns something truthy.
 */
import { AppCall } from '@/frame/host'
import { requireApp } from '@/frame/page'
import { toast } from '@/frame/ui/toast'
import type { InspectionStore } from './records'

export function navigateToStore({ location, orgName, orgAddr }: InspectionStore) {
  const [latitude, longitude] = [Number(location.latitude), Number(location.longitude)]
  // `Number` turns an undefined latitude into NaN and a null or empty one into 0. Both are falsy,
  // so the toast ends the call.
  if (!latitude) toast('定位信息不存在！')
  else if (requireApp()) AppCall.hvPositionNavigation({ latitude, longitude, orgName, orgAddr })
}

export const contactService = () => requireApp() && AppCall.jumpApplet('/pages/webview/hvnext')
