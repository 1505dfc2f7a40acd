import { markRaw, type Component } from 'vue'
import { read } from '@/frame/server'
import { shuffleList } from '../shuffle'

function readCard(row: unknown) {
  const raw = read.record(row)
  return {
    carId: read.id(raw.carId),
    goodsId: read.id(raw.goodsId),
    picture: read.text(raw.imgUrl),
    takesServerPicture: read.flag(raw.syncImg),
    brandName: read.text(raw.brandName),
    title: read.text(raw.carName) || read.text(raw.goodsName),
    /** Cents; 0 until the server has told a price. */
    minPrice: 0,
    maxPrice: 0,
    hasButton: read.flag(raw.showButton),
    buttonName: read.text(raw.buttonName),
    link: read.text(raw.linkUrl),
    /** For tracking */
    name: read.text(raw.name),
  }
}

/** A vehicle or a goods item of a card block. */
export type VenueCard = ReturnType<typeof readCard>

export interface VenueBlock {
  /** New on every load, so that a reload builds the block anew. */
  key: symbol
  view: Component
  data: object
  cards?: VenueCard[]
  /** Milliseconds; 0 when not configured. */
  beginsAt: number
  endsAt: number
}

type BlockKind = (raw: read.Raw) => Pick<VenueBlock, 'view' | 'data' | 'cards'>

/** Order "2" is random, any other is as configured. */
export const inOrder = <Entry>(entries: Entry[], order: unknown) =>
  read.text(order) === '2' ? shuffleList(entries) : entries

/** Pairs a block's component with the reader of its data. `cardsIn` names the member that lists its cards. */
export const blockKind =
  <Data extends object>(
    view: Component<{ data: Data }>,
    readData: (raw: read.Raw) => Data,
    cardsIn?: string,
  ): BlockKind =>
  raw => ({
    view: markRaw(view),
    data: readData(raw),
    cards: cardsIn ? inOrder(read.list(raw[cardsIn], readCard), raw.sortord) : undefined,
  })

/** Blocks of an unknown type are skipped. */
export const readBlocks = (configured: unknown, kinds: Record<string, BlockKind>) =>
  read.list(configured, read.record).flatMap((raw): VenueBlock[] => {
    const [, kind] = Object.entries(kinds).find(([type]) => type === raw.type) ?? []
    if (!kind) return []
    return [{ ...kind(raw), key: Symbol(), beginsAt: read.time(raw.beginTime), endsAt: read.time(raw.endTime) }]
  })
