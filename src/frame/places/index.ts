export { listAreas, type AreaNode, type AreaPick } from './areas'
export { lastPosition, loadLocationService } from './location'
export type { MapAddress, MapApi, MapOverlay, MapPlace, MapPoint, MapView } from './map-api'
export { loadMapApi } from './map-script'
