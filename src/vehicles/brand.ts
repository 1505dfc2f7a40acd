import { read } from '@/frame/server'

export interface VehicleBrand {
  brandId: read.Id
  brandName: string
  brandLogo: string
  /** The letter under which the brand stands in the index */
  aleph: string
}

export function readBrand(raw: unknown): VehicleBrand {
  const { brandId, brandName, brandLogo, aleph } = read.record(raw)
  return {
    brandId: read.asSent(brandId),
    brandName: read.text(brandName),
    brandLogo: read.text(brandLogo),
    aleph: read.text(aleph),
  }
}

/** What a vehicle is good for, to search by. */
export interface VehicleLabel {
  labelId: read.Id
  labelName: string
}

export function readLabel(raw: unknown): VehicleLabel {
  const { labelId, labelName } = read.record(raw)
  return { labelId: read.asSent(labelId), labelName: read.text(labelName) }
}

export interface BrandGroup {
  aleph: string
  array: VehicleBrand[]
}

export function readBrandGroup(raw: unknown): BrandGroup {
  const { aleph, array } = read.record(raw)
  return { aleph: read.text(aleph), array: read.list(array, readBrand) }
}

/** Brands under their letters. The server's order decides: a letter that comes back opens a group of its own. */
export function groupByLetter(brands: VehicleBrand[]) {
  const groups: BrandGroup[] = []
  for (const brand of brands) {
    const last = groups[groups.length - 1]
    if (last?.aleph === brand.aleph) last.array.push(brand)
    else groups.push({ aleph: brand.aleph, array: [brand] })
  }
  return groups
}
