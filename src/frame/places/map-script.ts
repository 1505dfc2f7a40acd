import { withQuery } from '../address'
import { inTime } from '../in-time'
import { settings } from '../settings'
import type { MapApi } from './map-api'

const address = withQuery(settings.mapScript, {
  type: 'webgl',
  v: '2.0',
  ak: settings.mapKey,
  callback: 'onBMapCallback',
})
const failure = '地图加载失败'

let loading: Promise<MapApi> | undefined

const loadedApi = () => (window.BMapGL && 'Map' in window.BMapGL ? window.BMapGL : undefined)

function requestApi() {
  const script = document.createElement('script')
  let poll: number | undefined
  const loaded = new Promise<MapApi>((resolve, reject) => {
    function look() {
      const api = loadedApi()
      if (api) resolve(api)
    }
    // The script may call back before all of the API is there.
    window.onBMapCallback = () => {
      look()
      poll = window.setInterval(look, 500)
    }
    script.onerror = () => reject(failure)
  })
  script.src = address
  document.body.append(script)
  return inTime(loaded, failure).finally(() => clearInterval(poll))
}

/** The map vendor's web API. Calls made while its script is on the way share it; after a failure the next call tries anew. */
export async function loadMapApi(): Promise<MapApi> {
  const loaded = loadedApi()
  if (loaded) return loaded
  loading ??= requestApi().finally(() => (loading = undefined))
  return loading
}
