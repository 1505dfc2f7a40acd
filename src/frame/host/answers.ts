import { parseHostValue } from './json'

type Code = number | string

export interface HostLocation {
  code: Code
  lng: number | string
  lat: number | string
  country?: string
  provinces?: string
  province?: string
  city?: string
  district?: string
  address?: string
}

/** What the host calls back on `window.bridge`, by slot: answers to operations, and events of its own. */
export interface HostAnswers {
  messageRelease: { type?: string; newPhone?: string }
  navigateRelease: { code?: Code; type?: string }
  payCallback: { code?: Code; data?: unknown; msg?: string }
  payNewCallback: { code?: Code; data?: unknown; msg?: string }
  getLocationCallback: HostLocation
  locationPermissionRelease: Code
  provincesRelease: { provinceName?: string; cityName?: string }
  getOSPhotosWithCountRelease: { image?: string[] }
  iosOpenInputRelease: { image?: string }
  hvPositionSelection: { orgId: Code; orgName: string; orgAddr: string; latitude: Code; longitude: Code }
  hvSiteSelection: { orgName: string; orgAddr: string; latitude: Code; longitude: Code }
  circleRelease: unknown
  updataCircleRelease: unknown
  vehicleCertificationRelease: {
    brandName?: string
    goodsCarName?: string
    carName?: string
    goodName?: string
    carId?: Code
    goodsId?: Code
    goodId?: Code
  }
  adVideoPlayedRelease: { code?: Code }
  viewHistoryCountRelease: Code
  searchHistoryCountRelease: Code
  // Events of the host
  shareSuccess: unknown
  handleUGCRefreshPageEvent: unknown
  articleHtmlAttentionCallback: { followType?: number | string }
  updateDayNightFromApp: Code
  updateFontFromApp: Code
}

/**
 * Puts a function where the host will answer. One slot a name: the newest installation gets the answer.
 * The host is trusted to answer in the shape above, or not at all: then the fields are missing.
 */
export function installAnswer<Slot extends keyof HostAnswers>(slot: Slot, react: (answer: HostAnswers[Slot]) => void) {
  // The host gets nothing back: an iPhone's web view reports a promise as an error.
  window.bridge[slot] = answer => void react((parseHostValue(answer) ?? '') as HostAnswers[Slot])
}
