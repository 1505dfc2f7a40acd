import { toApiAddress, webOrigin } from '@/frame/server/bases'
import { plainGet } from '@/frame/server/plain-get'
import { asSent, list, record, text, type Id } from '@/frame/server/read'
import { packaged } from '@/frame/ui/packaged'
import { element } from './element'

export const linkedArticleId = (place: HTMLElement) => asSent(record(place.dataset.article).id)

/** Pages from the local package need the whole address. */
const cards = new URL(toApiAddress('forum/public/businessEssayController/action-22222'), webOrigin).href

const fetchEssayCards = (id: Id) => plainGet(`${cards}?essayIds=${encodeURIComponent(id)}`)

/**
 * Fills the place of a linked article with its card. It stays as it is for a deleted or refused article, and without
 * an answer: called again, only the last is asked for.
 */
export async function fillLinkedArticle(place: HTMLElement) {
  if (place.dataset.asked) return
  place.dataset.asked = 'true'
  const answer = await fetchEssayCards(linkedArticleId(place)).catch(error => console.warn(error))
  if (!answer) return void delete place.dataset.asked
  const { code, data } = record(answer)
  const [card] = list(data, record)
  if (code !== 0 || !card) return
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
