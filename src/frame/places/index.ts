export { listAreas, type AreaNode, type AreaPick } from './areas'
export { lastPosition, loadLocationService, lookUpPosition } from './location'
export type { MapAddress, MapApi, MapOverlay, MapPlace, MapPoint, MapView } from './map-api'
export { loadMapApi } from './map-script'
