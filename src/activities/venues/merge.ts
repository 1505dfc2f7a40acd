import { shallowRef, watch } from 'vue'
import { optional, retryWhenBack, useLatest, usePageTimers } from '@/frame/page'
import { noConnection, type read } from '@/frame/server'
import { toast } from '@/frame/ui/toast'
import { getActivityCarGoods, type CarGoods } from '../api'
import type { VenueBlock, VenueCard } from './block'

/** Where the main venue and the UGC pages differ. */
interface MergeRules {
  picture: (card: VenueCard, serverPicture: string) => string
  /** The begin of a block that has only an end. */
  missingBegin: () => number
}

export const mainVenueRules: MergeRules = {
  picture: (card, serverPicture) => serverPicture || card.picture,
  missingBegin: () => Infinity,
}

export const ugcRules: MergeRules = {
  picture: (card, serverPicture) => (card.takesServerPicture ? serverPicture : card.picture),
  missingBegin: () => Date.now(),
}

type Timed = Pick<VenueBlock, 'cards' | 'beginsAt' | 'endsAt'>

/** The blocks that are due at the server's time, their cards with the server's prices, names and pictures. */
export function mergeBlocks<Block extends Timed>(
  blocks: Block[],
  { list, now }: { list: CarGoods[]; now: number },
  rules: MergeRules,
): Block[] {
  function merge(card: VenueCard): VenueCard {
    const found = list.find(
      ({ carId, goodsId }) =>
        (card.carId && Number(carId) === Number(card.carId)) || (card.goodsId && goodsId === String(card.goodsId)),
    )
    const { minPrice = 0, maxPrice = 0, image = '', name } = found ?? {}
    return { ...card, minPrice, maxPrice, picture: rules.picture(card, image), title: name || card.title }
  }

  return blocks
    .filter(({ beginsAt, endsAt }) => !endsAt || ((beginsAt || rules.missingBegin()) < now && now < endsAt))
    .map(block => ({ ...block, cards: block.cards?.map(merge) }))
}

const distinct = (ids: read.Id[]) => [...new Set(ids.filter(Boolean).map(String))]

/** How long a venue waits for prices and the server's time. */
const patience = 2000

/** A venue's column, unset until the server has answered. Without the server's time all blocks show as configured. */
export function useVenueBlocks(configured: () => VenueBlock[] | undefined, rules: MergeRules) {
  const blocks = shallowRef<VenueBlock[]>()
  /** The server's time; 0 while unknown. */
  const now = shallowRef(0)
  const latest = useLatest()
  const { after } = usePageTimers()
  let lacksAnswer = false

  async function load(isRetry = false) {
    const all = configured()
    lacksAnswer = false
    if (!all) return
    const cards = all.flatMap(block => block.cards ?? [])
    const carIds = distinct(cards.map(card => card.carId))
    const goodsIds = distinct(cards.map(card => (card.carId ? '' : card.goodsId)))
    after(patience, () => (blocks.value ??= all))
    // Asked without cards too: the answer tells the time.
    const answer = await latest(optional(getActivityCarGoods(carIds, goodsIds)))
    lacksAnswer = !answer
    if (lacksAnswer && !isRetry) toast(noConnection)
    now.value = answer?.now ?? 0
    blocks.value = answer?.now ? mergeBlocks(all, answer, rules) : all
  }
  watch(configured, () => load())
  retryWhenBack(() => lacksAnswer && load(true))

  return { blocks, now }
}
