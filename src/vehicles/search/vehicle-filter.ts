import { read } from '@/frame/server'
import type { VehicleLabel } from '../brand'

/** The filter as the session keeps it and as a search takes it. Empty where nothing is chosen. */
export interface VehicleFilter {
  car: number | ''
  displacementMin: string
  displacementMax: string
  /** In yuan, like the next */
  priceMin: number | ''
  priceMax: number | ''
  label: read.Id
}

export type ConditionType = 'car' | 'displacement' | 'price' | 'label'

/** What a rider chose of one type: the words on its chip and its share of the filter. */
export interface Condition {
  type: ConditionType
  text: string
  filter: Partial<VehicleFilter>
}

const emptyFilter: VehicleFilter = {
  car: '',
  displacementMin: '',
  displacementMax: '',
  priceMin: '',
  priceMax: '',
  label: '',
}

export const filterOf = (conditions: Condition[]): VehicleFilter =>
  Object.assign({ ...emptyFilter }, ...conditions.map(({ filter }) => filter))

/** Codes of the search; the brand pages have others. */
const bodyCodes: Record<string, number | undefined> = { 骑跨: 1, 弯梁: 2, 踏板: 3, 电动: 6 }

export const options = {
  car: Object.keys(bodyCodes),
  displacement: ['50-125cc', '125-250cc', '250-400cc', '400-800cc', '800-1000cc', '1000cc以上'],
  price: ['0-1万', '1-3万', '3-4万', '4-6万', '6-8万', '8-10万', '10-15万', '15-20万', '20万以上'],
}

const tenThousand = 10_000
const toYuan = (tenThousands: string | undefined) => Math.round(Number(tenThousands) * tenThousand)

/** "125-250cc" or "1000cc以上": the numbers in it, the second one missing when the range is open. */
const bounds = (text: string) => text.match(/[\d.]+/g) ?? []

/** The condition that an option's text stands for; none when it stands for nothing. */
export function conditionFor(type: string, text: string, labels: VehicleLabel[]): Condition | undefined {
  const [low, high] = bounds(text)
  if (type === 'displacement')
    return { type, text, filter: { displacementMin: low ?? '', displacementMax: high ?? '' } }
  if (type === 'price')
    return { type, text, filter: { priceMin: low ? toYuan(low) : '', priceMax: high ? toYuan(high) : '' } }
  const label = labels.find(({ labelName }) => labelName === text)
  if (type === 'label' && label) return { type, text, filter: { label: label.labelId } }
  return type === 'car' && bodyCodes[text] ? { type, text, filter: { car: bodyCodes[text] } } : undefined
}

/** A price range of the rider's own, in ten thousands of yuan as typed. */
export function customPrice(low: string, high: string): Condition | undefined {
  const [from, to] = [toYuan(low), toYuan(high)]
  if (!from && !to) return undefined
  const text = from && to ? `${low}-${high}万` : from ? `${low}万起` : `0-${high}万`
  return { type: 'price', text, filter: { priceMin: from || '', priceMax: to || '' } }
}

/** The conditions of a filter that the session has kept. */
export function conditionsOf(stored: read.Raw, labels: VehicleLabel[]): Condition[] {
  const text = (name: keyof VehicleFilter) => read.text(stored[name])
  const inTenThousands = (name: keyof VehicleFilter) => Number(text(name)) / tenThousand
  const [minVolume, maxVolume] = [text('displacementMin'), text('displacementMax')]
  const found = [
    ['label', labels.find(({ labelId }) => String(labelId) === text('label'))?.labelName],
    ['car', Object.keys(bodyCodes).find(name => String(bodyCodes[name]) === text('car'))],
    ['displacement', maxVolume ? `${minVolume || 0}-${maxVolume}cc` : minVolume && `${minVolume}cc以上`],
    [
      'price',
      text('priceMax')
        ? `${inTenThousands('priceMin')}-${inTenThousands('priceMax')}万`
        : text('priceMin') && `${inTenThousands('priceMin')}万以上`,
    ],
  ]
  return found.flatMap(([type = '', words]) => (words && conditionFor(type, words, labels)) || [])
}
