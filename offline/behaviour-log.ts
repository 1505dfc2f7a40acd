/*
 * Builds one log entry from what is stored on the device and posts it through the host. Reader,
 * device and network are read anew for each entry, so a login while the page is open shows in the
 * next one.
 */
import { getAppPackage, getAppVersion } from '@/frame/host/version'
import { text, type Id } from '@/frame/server/read'
import { readStored } from '@/frame/session/storage'
import { settings } from '@/frame/settings'
import { AppCall } from './app-call'
import { site } from './addresses'

/** Tells the behaviour log what the reader did. Only the host can send it; nobody waits for it. */
export function track(eventId: string, content: Record<string, Id> = {}) {
  const device = readStored(localStorage, 'deviceData')
  // The content becomes JSON by itself and once more as part of the whole, so it arrives as a text
  // within a text. Without a stored uid the entry goes under '0'.
  const behaviour = {
    deviceid: text(device.deviceId),
    plateform: !window.isClient ? 'h5' : window.isAndroid ? 'android' : 'ios',
    subplateform: 'h5',
    version: getAppVersion(),
    channel: getAppPackage(),
    client: '',
    os: '',
    useragent: navigator.userAgent.toLowerCase(),
    logs: [
      {
        uid: text(readStored(localStorage, 'user').uid) || '0',
        eventid: eventId,
        eventcontent: JSON.stringify(content),
        begintime: Date.now(),
        pmenu: '',
        menu: '',
        net: text(device.network),
        lon: '',
        lat: '',
        areacode: '',
        address: '',
      },
    ],
  }
  AppCall.request({
    method: 'post',
    url: site(settings.behaviourLog) + 'am/log/v1/json',
    params: { json: JSON.stringify(behaviour), appName: 'velorn' },
  })
}
