/*
 * Fetches the flash sale's goods page by page and, in a separate call, its countdown.
 */
import { answerOf, callByName, read, rowsOf } from '@/frame/server'

function readFlashGoods(raw: unknown) {
  // Prices stay texts, but the drop is cut to whole yuan, not rounded: 12.9 gives 12.
  const goods = read.record(raw)
  return {
    picture: read.text(goods.imgUrl),
    name: read.text(goods.goodsName),
    usualPrice: read.text(goods.salePrice),
    /** Whole yuan */
    drop: Math.trunc(read.number(goods.plummet)),
    flashPrice: read.text(goods.minSeckillPrice),
    left: read.number(goods.surplus),
  }
}

export type FlashGoods = ReturnType<typeof readFlashGoods>

export const fetchSeckillGoods = (page: number) =>
  rowsOf(callByName('fetchSeckillGoods', { page, limit: 20 }), readFlashGoods, read.listData)

/** Seconds left in the running period; 0 when none runs. */
export const fetchSeckillCountdown = () => answerOf(callByName('fetchSeckillCountdown'), read.number)
