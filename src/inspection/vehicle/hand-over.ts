/*
 * Carries the chosen vehicle from the pickers to the order form through `ownLocal`. A vehicle is
 * either a series from the list or a typed brand and model, each under its own keys, and
 * `takeVehicle` collects the result. The keys `brandId` and `seriesId` are separate from this:
 * they hold the marks for the pickers.
 */
import { read } from '@/frame/server'
import { ownLocal, readStored, store } from '@/frame/session'
import { seriesVehicle, typedVehicle } from '../form/order-form'
import type { InspectionSeries } from '../records'

const { asSent, text } = read

const remove = (...keys: string[]) => keys.forEach(key => ownLocal.removeItem(key))

/** The pickers mark what was chosen last: its id, and the label of its section. */
export const rememberChoice = (key: 'brandId' | 'seriesId', id: string | number, index: string) =>
  store(ownLocal, key, { [key]: id, index })

export function lastChoice(key: 'brandId' | 'seriesId') {
  // The id lies under the storage key's own name: `seriesId` holds an object with `seriesId` and
  // `index`.
  const raw = readStored(ownLocal, key)
  return { id: text(raw[key]), index: text(raw.index) }
}

export function lastTypedVehicle() {
  const { brand, carModelName } = readStored(ownLocal, 'newAddBrand')
  return { brand: text(brand), carModelName: text(carModelName) }
}

export const forgetTypedVehicle = () => remove('newAddBrand')

/**
 * `type` is the section label to remember, since `seriesSections` groups by it. `cxiName` is
 * stored as `seriesName`, the name that `takeVehicle` reads.
 */
export function handOverSeries(brandName: string, { seriesId, cxiName, type }: InspectionSeries) {
  forgetTypedVehicle()
  rememberChoice('seriesId', seriesId, type)
  store(ownLocal, 'brandData', { seriesId, brandName })
  store(ownLocal, 'seriesData', { seriesId, seriesName: cxiName })
}

export function handOverTypedVehicle(typed: { brand: string; carModelName: string }) {
  remove('seriesId')
  store(ownLocal, 'newAddBrand', typed)
}

/** What the pickers left for the order form. A typed vehicle stays stored, to fill the manual entry again. */
export function takeVehicle() {
  // All values are read before `remove`, which makes a series available to one call only.
  const { brandName } = readStored(ownLocal, 'brandData')
  const { seriesId, seriesName } = readStored(ownLocal, 'seriesData')
  const { brand, carModelName } = lastTypedVehicle()
  remove('brandData', 'seriesData')
  if (seriesId)
    return seriesVehicle({ seriesId: asSent(seriesId), seriesName: text(seriesName), brandName: text(brandName) })
  // Brand and model are joined without a space: "AB" and "C1" give "ABC1". Without a brand there
  // is no vehicle.
  return brand ? typedVehicle(brand + carModelName) : undefined
}

/**
 * Leaves `brandData` and `seriesData` alone, which `takeVehicle` removes.
 */
export const forgetVehicleChoices = () => remove('brandId', 'modelId', 'seriesId', 'newAddBrand')
