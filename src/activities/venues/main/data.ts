/*
 * Readers that turn the raw configuration of each main venue block into the data its component
 * receives. They fill in missing colours and captions, so components need no presets of their own.
 * Banner, vehicle picture and video blocks all build on `readPicture`.
 */
import { read } from '@/frame/server'
import { readColours } from '../../look'
import { inOrder } from '../block'

export function readPicture(row: unknown) {
  const raw = read.record(row)
  return { picture: read.text(raw.imgUrl), link: read.text(raw.linkUrl), name: read.text(raw.name) }
}

export type VenuePicture = ReturnType<typeof readPicture>

/**
 * Only 2 and 3 are kept; a configured 4, 0 or nothing at all gives one column.
 */
const readColumns = (rowNum: unknown) => [2, 3].find(columns => columns === read.number(rowNum)) ?? 1

/**
 * Both flags test the same member, so at most one is true; with any other mode both are false.
 */
export const readBanner = (raw: read.Raw) => ({
  entries: read.list(raw.displayContent, readPicture),
  isGallery: read.text(raw.displayMode) === '1',
  isCarousel: read.text(raw.displayMode) === '2',
})

/**
 * With order "2" the entries are shuffled at each reading, so their order may differ from load to
 * load.
 */
export const readVehiclePictures = (raw: read.Raw) => ({
  entries: inOrder(read.list(raw.carTypeList, readPicture), raw.sortord),
  columns: readColumns(raw.rowNum),
})

/**
 * Without a configured number `count` is Infinity, which leaves the list uncapped.
 */
export const readArticles = (raw: read.Raw) => ({
  specialId: read.asSent(raw.specialId),
  count: read.number(raw.listNum, Infinity),
  order: read.text(raw.listOrder),
  link: read.text(raw.linkUrl),
  background: read.text(raw.bgColor) || '#000',
  colours: {
    title: read.text(raw.titleColor) || '#fff',
    views: read.text(raw.detailColor) || '#ccc',
    line: read.text(raw.lineColor) || '#666',
  },
  moreText: read.text(raw.buttonText) || '查看更多',
  button: readColours(raw.buttonTextColor || '#fff', raw.buttonBgColor || '#999'),
})

export const readCircles = (raw: read.Raw) => ({
  circles: read.list(raw.circleList, read.record).map(circle => ({
    id: read.asSent(circle.circleId),
    name: read.text(circle.circleName),
    link: read.text(circle.linkUrl),
  })),
  list: readColours(raw.fontColor || '#fff', raw.bgColor || '#333'),
  lineColour: read.text(raw.lineColor) || '#666',
  placeColour: read.text(raw.serialColor) || '#ccc',
})

export const readVideo = (raw: read.Raw) => ({ ...readPicture(raw), video: read.text(raw.videoUrl) })

/**
 * Holds only what surrounds the cards. The cards themselves are read by `blockKind`, which is told
 * their member's name, and end up in the block's `cards`.
 */
export const readVehicleCards = (raw: read.Raw) => ({
  name: read.text(raw.name),
  link: read.text(raw.linkUrl),
  columns: readColumns(raw.rowNum),
  cardColour: read.text(raw.bgColor) || '#000',
  colours: {
    name: read.text(raw.nameColor) || '#333',
    price: read.text(raw.priceColor) || '#D9001B',
    other: read.text(raw.otherColor) || '#999',
  },
  button: readColours(raw.buttonTextColor || '#fff', raw.buttonBgColor || '#D9001B'),
})
