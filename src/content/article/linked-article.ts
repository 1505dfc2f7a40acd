import { toApiAddress, webOrigin } from '@/frame/server/bases'
import { plainGet } from '@/frame/server/plain-get'
import { asSent, list, record, text, type Id } from '@/frame/server/read'
import { packaged } from '@/frame/ui/packaged'
import { element } from './element'

export const linkedArticleId = (place: HTMLElement) => asSent(record(place.dataset.article).id)

/** Pages from the local package need the whole address. */
const cards = new URL(toApiAddress('forum/public/businessEssayController/action-22222'), webOrigin).href

async function fetchEssayCards(id: Id) {
  const { code, data } = record(await plainGet(`${cards}?essayIds=${encodeURIComponent(id)}`))
  return code === 0 ? list(data, record) : undefined
}

/** Fills the place of a linked article with its card. Without an answer the place stays as it is. */
export async function fillLinkedArticle(place: HTMLElement) {
  const found = await fetchEssayCards(linkedArticleId(place)).catch(error => console.warn(error))
  if (!found) return
  const [card = {}] = found
  const [cover] = list(card.cImg || card.cover, record)
  const words = element(
    'div',
    'wrap',
    element('p', 'title', text(card.cTitle)),
    element(
      'div',
      'info',
      element('span', 'summary', text(card.shortContent)),
      element('span', '', `${text(card.nViewCnt)}浏览 · ${text(card.nReplyCnt)}评论`),
    ),
  )
  const filled = element('div', 'zorbel-article flex', words)
  if (cover?.img)
    filled.prepend(Object.assign(element('img', 'article-img'), { src: packaged(text(cover.img)), alt: '' }))
  place.textContent = ''
  place.append(filled)
}
