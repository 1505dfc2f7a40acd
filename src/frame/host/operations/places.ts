import type { Id } from '../../server/read'
import { send } from '../send'

/** A site of the inspection service. */
export interface InspectionSite {
  orgId: Id
  orgName: string
  orgAddr: string
  latitude: Id
  longitude: Id
}

/** Location, maps and place pickers. */
export const placeOperations = {
  /** Answered on `getLocationCallback`. */
  getLocation: (options?: { needPermission?: 1; showAlertInLimitTime?: 1 }) =>
    options && Object.keys(options).length ? send('getLocation', options) : send('getLocation'),
  /** Answered on `locationPermissionRelease`. */
  setLocationPermission: () => send('setLocationPermission'),
  /** The native province and city picker; answered on `provincesRelease`. */
  getProvinces: (options?: { isNationwide: false } | { isWholeProvince: false }) =>
    options ? send('getProvinces', options) : send('getProvinces'),

  mapNavigation: (shop: { name: string; address: string; lat: Id; lng: Id; id: Id }) => send('mapNavigation', shop),
  showMapNavigation: (place: { address: string; longitude: Id; latitude: Id }) => send('showMapNavigation', place),
  hvPositionNavigation: (site: Omit<InspectionSite, 'orgId'>) => send('hvPositionNavigation', site),
  /** Answered on a slot of the same name, like the next one. */
  hvPositionSelection: (sites: InspectionSite[]) => send('hvPositionSelection', sites),
  hvSiteSelection: (city: { latitude: Id; longitude: Id }) => send('hvSiteSelection', city),
}
