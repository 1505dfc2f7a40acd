import { AppCall, installAnswer, type HostLocation } from '../host'
import { inTime } from '../in-time'
import { number, text } from '../server/read'
import { readStored, store } from '../session'
import { bd09ToGcj02 } from './coordinates'
import type { MapAddress, MapPoint, MapView } from './map-api'
import { loadMapApi } from './map-script'

type LocationOptions = Parameters<typeof AppCall.getLocation>[0]

/** The address of a point, as `getLocation` gives it in a browser. */
export interface AddressOfPoint extends HostLocation {
  data: MapAddress
}

const failures = { position: '定位失败', address: '地址逆向解析失败', place: '地址解析失败' }
const systems = { gcj02: 3, bd09: 5 } as const

const keep = (position: Omit<HostLocation, 'code'>) => store(localStorage, 'position', position)

/** The last known position; empty fields where nothing is known. */
export function lastPosition() {
  const { lng, lat, provinces, province, city, district, address } = readStored(localStorage, 'position')
  return {
    lng: number(lng) || undefined,
    lat: number(lat) || undefined,
    province: text(province) || text(provinces),
    city: text(city),
    district: text(district),
    address: text(address),
  }
}

const askHost = (options: LocationOptions) =>
  new Promise<HostLocation>((resolve, reject) => {
    installAnswer('getLocationCallback', answer => {
      if (number(answer.code, NaN) !== 0) return reject(answer)
      const { lng, lat, country, provinces, province, city, district, address } = answer
      keep({ lng, lat, country, provinces, province: provinces || province, city, district, address })
      resolve(answer)
    })
    if (AppCall.getLocation(options) === false) reject(failures.position)
  })

async function askBrowser() {
  const { Geolocation } = await loadMapApi()
  const [lat, lng] = await new Promise<[number, number]>((resolve, reject) => {
    const geolocation = new Geolocation()
    geolocation.enableSDKLocation()
    geolocation.getCurrentPosition(position => {
      if (!position || geolocation.getStatus() !== 0) return reject(failures.position)
      resolve(bd09ToGcj02(Number(position.latitude), Number(position.longitude)))
    })
  })
  return getAddressByLocation(lng, lat)
}

let pending: Promise<HostLocation> | undefined
/** Whether the host was asked without options for the look-up that is pending. */
let lacksOptions = false

/**
 * Where the reader is. Callers at the same time share one look-up: the host has one place for its answer. Whose options
 * it lacks asks again with them when it fails.
 */
function getLocation(options?: LocationOptions): Promise<HostLocation> {
  if (pending) return options && lacksOptions ? pending.catch(() => getLocation(options)) : pending
  lacksOptions = window.isClient && !options
  pending = inTime(window.isClient ? askHost(options) : askBrowser(), failures.position).finally(
    () => (pending = undefined),
  )
  return pending
}

/** The address of a point in GCJ-02, which becomes the last known position. */
async function getAddressByLocation(lng: number, lat: number): Promise<AddressOfPoint> {
  const { Convertor, Geocoder, Point } = await loadMapApi()
  const found = new Promise<MapAddress>((resolve, reject) => {
    new Convertor().translate([new Point(lng, lat)], systems.gcj02, systems.bd09, ({ status, points }) => {
      if (status !== 0) return reject(failures.address)
      new Geocoder().getLocation(points[0], address => (address ? resolve(address) : reject(failures.address)))
    })
  })
  const data = await inTime(found, failures.address)
  const { province, city, district } = data.addressComponents
  const position = { lng, lat, address: data.address, province, city, district }
  keep(position)
  return { code: 0, data, ...position }
}

let searchMap: MapView | undefined

/** Place search needs a map, though nobody sees it. */
function hiddenMap(Map: new (elementId: string) => MapView) {
  if (searchMap) return searchMap
  const place = document.createElement('div')
  place.id = 'container'
  place.style.cssText = 'position: fixed; width: 1px; height: 1px; opacity: 0; pointer-events: none'
  document.body.append(place)
  return (searchMap = new Map(place.id))
}

/** The point, in GCJ-02, of the first place that a search for the name finds. */
async function getLonAndLat(name: string) {
  const { LocalSearch, Map } = await loadMapApi()
  const found = new Promise<MapPoint>((resolve, reject) => {
    const search = new LocalSearch(hiddenMap(Map), {
      onSearchComplete(result) {
        const place = result?._pois?.[0]
        if (place) resolve(place.point)
        else reject(failures.place)
      },
    })
    search.search(name)
  })
  const point = await inTime(found, failures.place)
  const [lat, lng] = bd09ToGcj02(point.lat, point.lng)
  return { lat, lng }
}

const locationService = { getLocation, getAddressByLocation, getLonAndLat, bd09ToGcj02 }

/**
 * Ready once its answers can come: at once in the app, which knows the position itself, else when the map API has
 * loaded. `forceWeb`: addresses and places are asked for, which always come from the map API.
 */
export async function loadLocationService(forceWeb = false) {
  if (!window.isClient || forceWeb) await loadMapApi()
  return locationService
}

/** Asks where the reader is now, which `lastPosition` tells from then on. Rejects when that can't be found out. */
export const lookUpPosition = async (options?: LocationOptions) => (await loadLocationService()).getLocation(options)
