import { read } from '@/frame/server'

/** A line of the configuration table. */
export interface Parameter {
  name: string
  value: string
  /** Of a line that tells which colours there are, in place of its value */
  colours?: string[]
}

/** A version of a model in the comparison. */
export interface CompareEntry {
  /** The id that the address names it by: its own, or its model's where the reader picked a model */
  comparedId: string
  carId: string
  carName: string
  goodId: read.Id
  goodName: string
  goodPic: string
  /** In yuan, as text; "0" when there is none */
  goodPrice: string
  brandName: string
  configuration: { name: string; parameters: Parameter[] }
  /** Pages hand each other the entries as the server sent them. */
  raw: read.Raw
}

function readParameter(from: unknown): Parameter {
  const { name, type, value } = read.record(from)
  const colours = type === 'color_detail' ? read.list(value, colour => read.text(read.record(colour).image)) : undefined
  return { name: read.text(name), value: colours ? '' : read.text(value), colours }
}

export function readCompareEntry(from: unknown, comparedIds: string[]): CompareEntry {
  const raw = read.record(from)
  const carId = read.text(raw.carId)
  const [group = {}] = read.list(raw.attr, read.record)
  return {
    comparedId: comparedIds.includes(carId) ? carId : read.text(raw.goodId),
    carId,
    carName: read.text(raw.carName),
    goodId: read.asSent(raw.goodId),
    goodName: read.text(raw.goodName),
    goodPic: read.text(raw.goodPic),
    goodPrice: read.text(raw.goodPrice),
    brandName: read.text(read.record(raw.brandInfo).brandName),
    configuration: { name: read.text(group.name), parameters: read.list(group.list, readParameter) },
    raw,
  }
}
