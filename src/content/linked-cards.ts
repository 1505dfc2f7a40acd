/*
 * Refreshes the article cards inside a content item. Once the component is mounted, each linked
 * article is requested in turn; answers gather in a plain object and reach the returned ref in one
 * go with the last request.
 */
import { onMounted, shallowRef } from 'vue'
import { useRoute } from 'vue-router'
import { queryText } from '@/frame/address'
import { optional, usePageTimers } from '@/frame/page'
import { fetchLinkedArticle } from './api'
import { isPicture, type ArticleCard, type ContentBlock } from './content-block'
import type { ContentItem } from './content-item'

const toCard = ({ id, title, content, replycnt, auther }: ContentItem): ArticleCard => ({
  id: String(id),
  title,
  img: content.filter(isPicture)[0]?.imageInfo[0]?.imgUrl ?? '',
  replyCnt: replycnt,
  author: auther,
})

/** What the articles among the blocks have come to since: asked for one a second, shown together with the last answer. */
export function useLinkedCards(blocks: ContentBlock[]) {
  const { query } = useRoute()
  const { after } = usePageTimers()
  const cards = shallowRef<Record<string, ArticleCard>>({})
  const found: Record<string, ArticleCard> = {}
  const ids = blocks.flatMap(({ type, article }) => (type === '11' && article ? article.id : []))

  async function load(id: string, isLast: boolean) {
    const article = await optional(
      fetchLinkedArticle({ id, lastOneId: isLast ? id : '', sourceType: queryText(query.sourceType) }),
    )
    if (article) found[id] = toCard(article)
    // Runs even when the last article gave nothing, so that earlier answers still appear. The copy
    // is a new object, which a shallowRef needs to notice a change.
    if (isLast) cards.value = { ...found }
  }

  // Three ids start at 0, 1000 and 2000 ms, and only the third request carries lastOneId.
  onMounted(() => ids.forEach((id, index) => after(index * 1000, () => load(id, index === ids.length - 1))))
  return cards
}
