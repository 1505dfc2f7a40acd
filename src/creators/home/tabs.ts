/*
 * Decides which tabs a user's home page has and how each tab loads its rows. Rows that come in
 * pages use one helper and rows that come in one answer use the other; both load again on return
 * to the page if they were empty.
 */
import type { UserHome } from '@/content/user-home'
import { onPageReturn, useDetail, usePagedList } from '@/frame/page'
import { read, type Rows } from '@/frame/server'
import { limit } from './api'

export type HomeTab = 'movement' | 'article' | 'video' | 'koubei' | 'circle' | 'success' | 'car' | 'shop'

/**
 * Moments, articles and achievements are shown for every user; the others need a count above 0, a
 * certification or a shop. The order of the array is the order of the tabs.
 */
export function tabsOf({ user, pgcCnt, scoreCounts, hoopCount, hasShop }: UserHome) {
  const tabs: { name: HomeTab; text: string; isShown: boolean }[] = [
    { name: 'movement', text: '动态', isShown: true },
    { name: 'article', text: '文章', isShown: true },
    { name: 'video', text: '视频', isShown: pgcCnt > 0 },
    { name: 'koubei', text: '机器人口碑', isShown: scoreCounts > 0 },
    { name: 'circle', text: '圈子', isShown: hoopCount > 0 },
    { name: 'success', text: '成就', isShown: true },
    { name: 'car', text: '车库', isShown: user.certifyList.length > 0 },
    { name: 'shop', text: '店铺', isShown: hasShop },
  ]
  return tabs.filter(({ isShown }) => isShown)
}

/** The paged list of a tab. It loads again when the reader returns to it and it holds nothing. */
export function useTabList<Row>(fetch: (page: number) => Promise<Rows<Row>>) {
  const list = usePagedList(({ page }) => fetch(page), {
    size: limit,
    laterPagesMayBeShort: true,
    empty: 'datanone',
    end: '没有更多内容了',
  })
  // Emptiness is looked up at the moment of return, so a list that has rows keeps them instead of
  // starting over.
  onPageReturn(() => list.emptiness.value && list.restart())
  return list
}

/** The same for a tab whose rows come in one answer. */
export function useTabRows<Row>(fetch: () => Promise<Row[]>) {
  // `read.nonEmpty` makes an answer without rows count as nothing, which brings up the `datanone`
  // state and lets the check below load again.
  const detail = useDetail(() => fetch().then(read.nonEmpty), { empty: 'datanone' })
  onPageReturn(() => detail.emptiness.value && detail.load())
  return detail
}
