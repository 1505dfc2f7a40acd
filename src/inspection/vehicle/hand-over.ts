import { read } from '@/frame/server'
import { readStored, store } from '@/frame/session'
import { seriesVehicle, typedVehicle } from '../form/order-form'
import type { InspectionSeries } from '../records'

const { asSent, text } = read

const remove = (...keys: string[]) => keys.forEach(key => localStorage.removeItem(key))

/** The pickers mark what was chosen last: its id, and the label of its section. */
export const rememberChoice = (key: 'brandId' | 'seriesId', id: string | number, index: string) =>
  store(localStorage, key, { [key]: id, index })

export function lastChoice(key: 'brandId' | 'seriesId') {
  const raw = readStored(localStorage, key)
  return { id: text(raw[key]), index: text(raw.index) }
}

export function lastTypedVehicle() {
  const { brand, carModelName } = readStored(localStorage, 'newAddBrand')
  return { brand: text(brand), carModelName: text(carModelName) }
}

export const forgetTypedVehicle = () => remove('newAddBrand')

export function handOverSeries(brandName: string, { seriesId, cxiName, type }: InspectionSeries) {
  forgetTypedVehicle()
  rememberChoice('seriesId', seriesId, type)
  store(localStorage, 'brandData', { seriesId, brandName })
  store(localStorage, 'seriesData', { seriesId, seriesName: cxiName })
}

export function handOverTypedVehicle(typed: { brand: string; carModelName: string }) {
  remove('seriesId')
  store(localStorage, 'newAddBrand', typed)
}

/** What the pickers left for the order form. A typed vehicle stays stored, to fill the manual entry again. */
export function takeVehicle() {
  const { brandName } = readStored(localStorage, 'brandData')
  const { seriesId, seriesName } = readStored(localStorage, 'seriesData')
  const { brand, carModelName } = lastTypedVehicle()
  remove('brandData', 'seriesData')
  if (seriesId)
    return seriesVehicle({ seriesId: asSent(seriesId), seriesName: text(seriesName), brandName: text(brandName) })
  return brand ? typedVehicle(brand + carModelName) : undefined
}

export const forgetVehicleChoices = () => remove('brandId', 'modelId', 'seriesId', 'newAddBrand')
