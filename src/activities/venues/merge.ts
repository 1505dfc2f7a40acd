import { computed, ref, watch } from 'vue'
import { useDetail, usePageTimers } from '@/frame/page'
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
  const { content: offers, emptiness } = useDetail(
    async () => {
      const cards = configured()?.flatMap(block => block.cards ?? [])
      if (!cards) return undefined
      const carIds = distinct(cards.map(card => card.carId))
      const goodsIds = distinct(cards.map(card => (card.carId ? '' : card.goodsId)))
      // Asked without cards too: the answer tells the time.
      return getActivityCarGoods(carIds, goodsIds)
    },
    { of: configured, outlastsLogin: true },
  )
  watch(
    () => Boolean(configured() && emptiness.value),
    hasFailed => hasFailed && toast(noConnection),
  )

  const isLate = ref(false)
  const { after } = usePageTimers()
  watch(configured, () => after(patience, () => (isLate.value = true)))

  // While a reload is awaited, the old column stays.
  const blocks = computed<VenueBlock[] | undefined>(shown => {
    const all = configured()
    if (all && offers.value?.now) return mergeBlocks(all, offers.value, rules)
    return offers.value || emptiness.value ? all : (shown ?? (isLate.value ? all : undefined))
  })

  return { blocks, now: computed(() => offers.value?.now ?? 0) }
}
