import { formatDate } from '@/frame/format'
import { read } from '@/frame/server'
import { ownLocal, readStored, store } from '@/frame/session'
import { atDoor, atStore } from '../order-states'
import { readLocation, readScheme, readStore } from '../records'
import { seriesVehicle, typedVehicle, type OrderForm } from './order-form'

const { asSent, number, text } = read

const key = 'operationData'

export const today = () => formatDate(Date.now(), 'YYYY-MM-DD')

/** In place of an order's number, asks the order form to restore the saved form. */
export const savedFormNo = '99999'

export function saveForm({ scheme, way, vehicle, storeCity, door, ...entries }: OrderForm) {
  const { seriesId, seriesName, brandName, modelId, otherVeveName } = vehicle
  store(ownLocal, key, {
    ...entries,
    orgId: entries.pickedStore.orgId,
    data: scheme,
    type: way || atStore,
    seriesId,
    seriesName,
    brandName,
    modelId,
    modelName: '',
    otherVeveName,
    hasTbtc: 0,
    location: { longitude: door.longitude, latitude: door.latitude },
    checkAddr: door.address,
    cityCode: door.cityCode,
    city: way === atDoor ? door.cityName : storeCity,
    submitDate: today(),
  })
}

/**
 * The unsubmitted form, with its package and the day as they were when it was saved; nothing when none is stored or it
 * can't be read. The form itself comes without the package, whose price may have changed.
 */
export function readSavedForm() {
  const raw = readStored(ownLocal, key)
  if (!Object.keys(raw).length) return undefined
  const series = { seriesId: asSent(raw.seriesId), seriesName: text(raw.seriesName), brandName: text(raw.brandName) }
  const door = { cityCode: asSent(raw.cityCode), cityName: text(raw.city), address: text(raw.checkAddr) }
  const form = {
    schemeKey: asSent(raw.schemeKey),
    // A day that has passed has to be chosen anew.
    checkDate: text(raw.checkDate) < today() ? '' : text(raw.checkDate),
    userPhoneId: asSent(raw.userPhoneId),
    userPhoneText: text(raw.userPhoneText),
    vehicle: series.seriesId
      ? { ...seriesVehicle(series), modelId: asSent(raw.modelId) }
      : typedVehicle(text(raw.otherVeveName)),
    pickedStore: readStore(raw.pickedStore ?? { orgId: raw.orgId }),
    ...(number(raw.type) === atDoor
      ? { way: atDoor, door: { ...door, ...readLocation(raw.location) } }
      : { way: atStore, storeCity: text(raw.city) }),
  } satisfies Partial<OrderForm>
  return { form, scheme: readScheme(raw.data), submitDate: text(raw.submitDate) }
}

export type SavedOrderForm = NonNullable<ReturnType<typeof readSavedForm>>

export const removeSavedForm = () => ownLocal.removeItem(key)
