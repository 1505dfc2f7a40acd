/*
 * Asks WeChat or the browser where the reader is and answers with one point for the map. Both
 * promises are fulfilled with undefined when no position is found, so a caller can chain them with
 * `||`.
 */
import type { MapApi, MapPoint } from '@/frame/places'
import { settings } from '@/frame/settings'

const [fallbackLng, fallbackLat] = settings.mapFallbackPoint.split(',').map(Number)

/** Where WeChat sees the reader, converted from GCJ-02 (3) to the map's own system (5). */
export const askWechat = ({ Convertor, Point }: MapApi) =>
  new Promise<MapPoint | undefined>(answer => {
    if (!window.wx) return answer(undefined)
    window.wx.getLocation({
      type: 'gcj02',
      fail: () => answer(undefined),
      success({ longitude, latitude }) {
        // Each coordinate falls back on its own: one that is missing or 0 is replaced by its half
        // of the fallback point.
        const point = new Point(longitude || fallbackLng, latitude || fallbackLat)
        new Convertor().translate([point], 3, 5, ({ status, points }) => answer(status === 0 ? points[0] : undefined))
      },
    })
  })

export const askBrowser = ({ Geolocation }: MapApi) =>
  new Promise<MapPoint | undefined>(answer => {
    const geolocation = new Geolocation()
    geolocation.enableSDKLocation()
    geolocation.getCurrentPosition(found =>
      answer(found && geolocation.getStatus() === 0 ? { lng: found.longitude, lat: found.latitude } : undefined),
    )
  })
