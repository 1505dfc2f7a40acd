import { read } from '@/frame/server'
import type { CompareEntry } from './compare-entry'

/** A picture of a compared version. */
export interface CompareImage {
  carId: string
  /** What it shows, such as a headlight */
  tag: string
  imgUrl: string
  /** Full size */
  imgOrgUrl: string
}

export function readCompareImage(from: unknown): CompareImage {
  const { carId, tag, imgUrl, imgOrgUrl } = read.record(from)
  return { carId: read.text(carId), tag: read.text(tag), imgUrl: read.text(imgUrl), imgOrgUrl: read.text(imgOrgUrl) }
}

/** The two versions that stand side by side. A side may be empty. */
export type Sides = [left: CompareEntry | undefined, right: CompareEntry | undefined]

/** Those who could take a side: still compared, and not on show. */
export const candidatesFor = (sides: Sides, entries: CompareEntry[], ids: string[]) =>
  entries.filter(entry => ids.includes(entry.comparedId) && !sides.includes(entry))

/** A version that is no longer compared gives its side to the first one that isn't on show, if there is one. */
export const withoutRemoved = (sides: Sides, entries: CompareEntry[], ids: string[]) =>
  sides.map(side =>
    !side || ids.includes(side.comparedId) ? side : (candidatesFor(sides, entries, ids)[0] ?? side),
  ) as Sides

/** Pictures of the same thing side by side: the left one's things first, then those that only the right one shows. */
export function pairPictures(sides: Sides, pictures: CompareImage[]) {
  const shown = sides.map(
    side =>
      new Map(pictures.filter(({ carId }) => carId && carId === side?.carId).map(picture => [picture.tag, picture])),
  )
  const tags = [...new Set(shown.flatMap(byTag => [...byTag.keys()]))]
  return tags.map(tag => ({ tag, pair: shown.map(byTag => byTag.get(tag)) }))
}
