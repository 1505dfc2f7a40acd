/** Points are longitude and latitude in the vendor's own system, BD-09. */
export interface MapPoint {
  /**
   * Point takes longitude first, while bd09ToGcj02 takes and returns latitude first, so fields are
   * matched by name when points are converted.
   */
  lng: number
  lat: number
}

export interface MapView {
  centerAndZoom: (center: MapPoint, zoom: number) => void
  setCenter: (center: MapPoint) => void
  getCenter: () => MapPoint
  enableScrollWheelZoom: (enabled: boolean) => void
  setMapStyleV2: (style: { styleId: string }) => void
  addOverlay: (overlay: MapOverlay) => void
  addEventListener: (event: 'dragend', react: () => void) => void
}

export interface MapOverlay {
  setPoint: (point: MapPoint) => void
}

export interface MapPlace {
  title: string
  address: string
  point: MapPoint
}

interface AddressParts {
  /**
   * Each part may be missing. getAddressByLocation stores province, city and district unchecked,
   * and lastPosition reads them back through `text`.
   */
  province?: string
  city?: string
  district?: string
  town?: string
  street?: string
  street_number?: string
}

export interface MapAddress {
  address: string
  addressComponents: AddressParts
  content: { address_detail: AddressParts }
}

/** What pages use of the map vendor's web API. */
export interface MapApi {
  /**
   * Takes an element's id, so hiddenMap appends its div to the page before it constructs the map.
   * loadedApi also looks for this member to tell whether the API is there.
   */
  Map: new (elementId: string) => MapView
  Point: new (longitude: number, latitude: number) => MapPoint
  CustomOverlay: new (
    draw: () => HTMLElement,
    options: { point: MapPoint; opacity: number; map: MapView; enableDraggingMap: boolean },
  ) => MapOverlay
  Geolocation: new () => {
    enableSDKLocation: () => void
    /** 0 is success. */
    getStatus: () => number
    /**
     * The position can be null, so askBrowser checks it along with the status, then converts the
     * point to GCJ-02.
     */
    getCurrentPosition: (answer: (position: { longitude: number; latitude: number } | null) => void) => void
  }
  Geocoder: new () => {
    getLocation: (point: MapPoint, answer: (address: MapAddress | null) => void) => void
  }
  Convertor: new () => {
    /** Systems by the vendor's codes: 3 is GCJ-02, 5 BD-09. */
    translate: (
      points: MapPoint[],
      from: 3,
      to: 5,
      answer: (converted: { status: number; points: MapPoint[] }) => void,
    ) => void
  }
  /**
   * The result, its `_pois` or the first entry can be missing; getLonAndLat rejects in each case.
   */
  LocalSearch: new (
    map: MapView,
    options: { onSearchComplete: (found: { _pois?: MapPlace[] } | null) => void },
  ) => { search: (text: string) => void }
}

declare global {
  interface Window {
    /**
     * Can be set before the API is complete, so loadedApi accepts it only once it has `Map`.
     */
    BMapGL?: MapApi
    /** Called by the vendor's script once it has loaded. */
    onBMapCallback?: () => void
  }
}
