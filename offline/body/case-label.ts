import { caseButton, caseParameters, isOffered, isPostureCase } from '@/content/article/modification-case'
import { AppCall } from '../app-call'
import { isCycling, pageId, type Article } from '../article'
import { track } from '../behaviour-log'
import { readerId } from '../head/follow'

/**
 * What a reader may do with the pictures of a modification case. Those of a riding posture are the publisher's alone,
 * and the case of a riding record has none.
 */
export function addCaseLabel(picture: HTMLImageElement, { id, author, modification }: Article) {
  const isPublisher = !isCycling && Boolean(author.id) && String(author.id) === String(readerId())
  const article = { id: String(id || pageId), ...modification }
  if (!isOffered(article, isPublisher) || (isPostureCase(article) && !isPublisher)) return

  const button = caseButton(isPublisher)
  button.onclick = () => {
    track(isPublisher ? 'A_YJ0142004776' : 'A_YJ0142004034', { reality_id: article.id })
    AppCall.navigate({
      type: 'url_router_link',
      jumpUrl: '/static-refitting',
      urlParam: caseParameters(article, isPublisher),
    })
  }
  picture.parentElement?.append(button)
}
