import { reactive, shallowRef } from 'vue'
import { formatPlace } from '@/frame/format'
import { inTime } from '@/frame/in-time'
import { useLatest, usePageTimers, useVisit } from '@/frame/page'
import {
  loadMapApi,
  type MapAddress,
  type MapApi,
  type MapOverlay,
  type MapPlace,
  type MapPoint,
  type MapView,
} from '@/frame/places'
import { bd09ToGcj02 } from '@/frame/places/coordinates'
import { store } from '@/frame/session'
import { settings } from '@/frame/settings'
import { sitePicture } from '@/frame/ui/site-pictures'
import { toast } from '@/frame/ui/toast'
import { askBrowser, askWechat } from './first-position'

const defaultCentre = [116.41036949371, 39.921336993524] as const

const noAddress = { province: '', city: '', district: '', provincialAddress: '', specificAddress: '' }

const lookUpAddress = ({ Geocoder }: MapApi, at: MapPoint) =>
  inTime(new Promise<MapAddress | null>(answer => new Geocoder().getLocation(at, answer)), undefined).catch(() => null)

/** A map in the element with that id, and the point that is pinned on it. Points are in the map's own system. */
export function useMapPosition(elementId: string) {
  const address = reactive({ ...noAddress })
  const selectedPlace = shallowRef<MapPlace>()
  const latestSearch = useLatest()
  const markVisit = useVisit()
  const { after } = usePageTimers()
  let service: { api: MapApi; map: MapView } | undefined
  let point: MapPoint | undefined
  /** The point that `address` belongs to */
  let addressedPoint: MapPoint | undefined
  let pin: MapOverlay | undefined
  const pinPicture = Object.assign(new Image(54, 54), { alt: '所选位置' })

  function placePin(api: MapApi, map: MapView, at: MapPoint) {
    // One that was lost is asked for again.
    if (!pinPicture.naturalWidth) pinPicture.src = sitePicture('landmark_large_combine@3x.png')
    if (pin) return pin.setPoint(at)
    pin = new api.CustomOverlay(() => pinPicture, { point: at, opacity: 1, map, enableDraggingMap: true })
    map.addOverlay(pin)
    map.addEventListener('dragend', () => moveTo(map.getCenter()))
  }

  async function moveTo({ lng, lat }: MapPoint) {
    if (!service) return
    const { api, map } = service
    const at = (point = new api.Point(lng, lat))
    map.setCenter(at)
    pin?.setPoint(at)
    const found = await lookUpAddress(api, at)
    if (at !== point) return
    if (!found) return void Object.assign(address, noAddress)
    const { province = '', city = '', district = '', town, street, street_number } = found.content.address_detail
    const provincialAddress = formatPlace([province, city, district])
    const specificAddress = [town, street, street_number].join('')
    Object.assign(address, { province, city, district, provincialAddress, specificAddress })
    addressedPoint = at
    selectedPlace.value = undefined
    placePin(api, map, at)
  }

  async function locate(api: MapApi) {
    const hasStayed = markVisit()
    const first = (window.isMiniprogram && (await askWechat(api))) || (await askBrowser(api))
    // The reader may have chosen a place meanwhile.
    if (first && !point && hasStayed()) await moveTo(first)
  }

  async function openMap() {
    const hasStayed = markVisit()
    const api = await loadMapApi().catch(() => undefined)
    // A map needs the size of its element. One that is hidden meanwhile gets its map when it is shown again.
    if (service || !hasStayed() || !document.getElementById(elementId)?.offsetWidth) return
    if (!api) return toast('地图加载失败')
    const map = new api.Map(elementId)
    map.centerAndZoom(new api.Point(...defaultCentre), 11)
    map.enableScrollWheelZoom(true)
    map.setMapStyleV2({ styleId: settings.mapStyleId })
    service = { api, map }
  }

  /** Opens the map and finds the reader, as far as that hasn't come about yet. */
  async function init() {
    if (!service) await openMap()
    if (!service) return
    const { api } = service
    if (!point) after(window.isMiniprogram ? 200 : 0, () => locate(api))
    else if (addressedPoint !== point) await moveTo(point)
  }

  /** Gives nothing when there is no map to search. */
  async function findPlaces(text: string) {
    if (!service) await init()
    if (!service) return undefined
    const { api, map } = service
    return latestSearch(
      new Promise<MapPlace[]>(answer =>
        new api.LocalSearch(map, { onSearchComplete: found => answer(found?._pois ?? []) }).search(text),
      ),
    )
  }

  function choose(place: MapPlace) {
    selectedPlace.value = place
    moveTo(place.point)
  }

  /**
   * Makes the pinned point the last known position and gives its address: "" without a point, nothing when
   * the address can't be found. Then nothing is stored.
   */
  async function storePosition() {
    if (!point) return ''
    if (addressedPoint !== point) await moveTo(point)
    if (addressedPoint !== point) return undefined
    const [lat, lng] = bd09ToGcj02(point.lat, point.lng)
    const { provincialAddress, ...parts } = address
    const whole = provincialAddress + parts.specificAddress
    store(localStorage, 'position', { lng, lat, address: whole, ...parts })
    return whole
  }

  return { address, selectedPlace, init, findPlaces, choose, storePosition }
}
