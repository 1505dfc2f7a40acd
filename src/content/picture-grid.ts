import { read } from '@/frame/server'

/** A picture of a post: its full size and the size shown in lists. */
export interface ContentPicture {
  imgOrgUrl: string
  imgUrl: string
}

export function readPicture(raw: unknown): ContentPicture {
  const from = read.record(raw)
  const imgUrl = typeof raw === 'string' ? raw : read.text(from.imgUrl)
  return { imgUrl, imgOrgUrl: read.text(from.imgOrgUrl, imgUrl) }
}

/** Records keep their pictures under several names: the first list that has any counts. */
export const firstPictures = (...lists: unknown[]) =>
  lists.map(list => read.list(list, readPicture)).find(list => list.length) ?? []

export function picturesOf(holder: object) {
  const { image, imgs, img } = read.record(holder)
  return firstPictures(image, imgs, img)
}

/** Three a row, at most three rows; four make two rows of two. */
export function toRows<Picture>(pictures: Picture[]): Picture[][] {
  const perRow = pictures.length === 4 ? 2 : 3
  const shown = pictures.slice(0, 9)
  return shown.flatMap((_, index) => (index % perRow ? [] : [shown.slice(index, index + perRow)]))
}

/** Upright, square or lying, as the end of the address ("_600_800.jpg") tells: width and height in vw. */
export function singleSize(address: string): [width: number, height: number] {
  const [, width, height] = /_(\d+)_(\d+)(?:\.\w+)?$/.exec(address) ?? []
  if (Number(width) < Number(height)) return [46, 61]
  return width && width === height ? [46, 46] : [61, 46]
}

export const isGif = (address: string) => address.includes('.gif')

/** Moving pictures come without the watermark. */
export const withoutWatermark = (address: string) => address.slice(0, address.indexOf('.gif') + 4) + '!nowater'
