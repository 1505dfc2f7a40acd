import type { read } from '@/frame/server'
import { atDoor, atStore } from '../order-states'
import { readStore, type InspectionOrder, type InspectionScheme, type InspectionStore } from '../records'

export interface Vehicle {
  seriesId: read.Id
  seriesName: string
  brandName: string
  modelId: read.Id
  /** A vehicle typed in by hand. A form has this or a series, never both. */
  otherVeveName: string
  /** The vehicle as the form shows it. */
  carName: string
}

/** Where the inspector comes to. */
export interface DoorPlace {
  cityCode: read.Id
  cityName: string
  address: string
  latitude: read.Id
  longitude: read.Id
}

export interface OrderForm {
  schemeKey: read.Id
  scheme?: InspectionScheme
  /** 0 until the rider chooses one. The stores are shown meanwhile. */
  way: number
  /** "YYYY-MM-DD" */
  checkDate: string
  userPhoneId: read.Id
  userPhoneText: string
  vehicle: Vehicle
  /** From the list, the map or an earlier order. Until one is picked the nearest counts, which isn't kept. */
  pickedStore: InspectionStore
  /** The city whose stores are listed, if it isn't the rider's own. */
  storeCity: string
  door: DoorPlace
}

export const noVehicle: Vehicle = {
  seriesId: '',
  seriesName: '',
  brandName: '',
  modelId: '',
  otherVeveName: '',
  carName: '',
}

export const noPlace: DoorPlace = { cityCode: '', cityName: '', address: '', latitude: '', longitude: '' }

export const noStore = readStore({})

export const emptyForm = (schemeKey: string): OrderForm => ({
  schemeKey,
  way: 0,
  checkDate: '',
  userPhoneId: '',
  userPhoneText: '',
  vehicle: noVehicle,
  pickedStore: noStore,
  storeCity: '',
  door: noPlace,
})

export const typedVehicle = (name: string): Vehicle => ({ ...noVehicle, otherVeveName: name, carName: name })

export const seriesVehicle = (series: Pick<Vehicle, 'seriesId' | 'seriesName' | 'brandName'>): Vehicle => ({
  ...noVehicle,
  ...series,
  carName: `${series.brandName} ${series.seriesName}`.trim(),
})

/**
 * What an earlier order brings into a form: only what is still empty there, and what belongs together as a whole.
 * The date has to be chosen anew.
 */
export function entriesFrom(order: InspectionOrder, form: OrderForm): Partial<OrderForm> {
  const { schemeKey, seriesId, modelId, brandName, cxiName, veveName, city } = order
  const vehicle = seriesId
    ? { ...noVehicle, seriesId, modelId, brandName, seriesName: cxiName, carName: veveName }
    : typedVehicle(veveName)
  const phone = {
    userPhoneId: order.userPhoneId,
    userPhoneText: order.userPhone.replace(/^(\d{3})\d{4}/, '$1****'),
  }
  const door = { cityCode: order.cityCode, cityName: city, address: order.checkAddr, ...order.location }
  const isAtDoor = order.serviceWay === atDoor
  return {
    // The package goes by the price of the vehicle.
    ...(!form.vehicle.carName && { schemeKey, vehicle }),
    ...(!form.schemeKey && { schemeKey }),
    // A masked number counts only by its id.
    ...(!form.userPhoneText && phone.userPhoneId && phone),
    ...(!form.way && !form.pickedStore.orgId && { way: isAtDoor ? atDoor : atStore }),
    // A place that was found by locating has no code.
    ...(isAtDoor && !form.door.cityCode && { door }),
    ...(!isAtDoor && !form.pickedStore.orgId && !form.storeCity && { storeCity: city, pickedStore: order.checkOrg }),
  }
}

/** The form's part of the request that creates the order. */
export function orderBodyOf({ schemeKey, scheme, way, checkDate, userPhoneId, vehicle, door }: OrderForm) {
  const isAtDoor = way === atDoor
  const { cityCode, address, latitude, longitude } = isAtDoor ? door : noPlace
  const { modelId, otherVeveName, seriesId, carName } = vehicle
  return {
    schemeKey,
    schemeName: `${scheme?.schemeName ?? ''} ${scheme?.subContent1 ?? ''}`,
    checkDate,
    userPhoneId,
    modelId,
    otherVeveName,
    seriesId,
    carName,
    cityCode,
    checkAddr: address,
    latitude,
    longitude,
    type: isAtDoor ? 1 : null,
    hasTbtc: 0,
    checkerId: 0,
  }
}
