/*
 * Makes the card of an article that another article links to. The id kept on the place serves both
 * the tap and the request, and the tap is set up first, so it works while the card is loading or
 * missing.
 */
import { list, record, text } from '@/frame/server/read'
import { packaged } from '@/frame/ui/packaged'
import { api } from '../addresses'
import { AppCall } from '../app-call'
import { request } from '../request'
import { element } from './element'

async function loadCard(id: string) {
  const { code, data } = record(await request(api('forum/public/businessEssayController/action-22222?essayIds=' + encodeURIComponent(id))))
  if (code !== 0) return undefined
  // An empty list still gives a card; just a failed request or a code other than 0 leaves the
  // place empty.
  const [card = {}] = list(data, record)
  const [cover] = list(card.cImg || card.cover, record)
  return {
    title: text(card.cTitle),
    summary: text(card.shortContent),
    counts: `${text(card.nViewCnt)}浏览 · ${text(card.nReplyCnt)}评论`,
    cover: packaged(text(cover?.img)),
  }
}

/** Fills the place of a linked article with its card. Without an answer the place stays empty. */
export async function fillLinkedArticle(place: HTMLElement) {
  const id = text(record(place.dataset.article).id)
  place.onclick = () => AppCall.articleHtmlAction({ action: 'goDetail', id })
  // console.warn returns nothing, so a failed request comes out as undefined and ends at the same
  // check as a refused one.
  const card = await loadCard(id).catch(error => console.warn(error))
  if (!card) return

  const words = element('div', 'words',
    element('p', 'title', card.title),
    element('div', 'info', element('span', 'summary', card.summary), element('span', '', card.counts)))
  const filled = element('div', 'zorbel-article flex', words)
  if (card.cover) filled.prepend(Object.assign(element('img', 'article-img'), { src: card.cover, alt: '' }))
  place.append(filled)
}
