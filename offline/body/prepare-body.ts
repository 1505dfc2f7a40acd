/*
 * Turns an article's markup into a detached fragment whose pictures, links, vehicle names and
 * linked articles are ready for use. The markup is sanitised first, and all later steps work on
 * the resulting nodes, finding their targets by class or tag name. The steps share nothing but the
 * fragment and the article.
 */
import { fillLinkedArticle, linkedArticleId } from '@/content/article/linked-article'
import { safeAddress } from '@/frame/address'
import { sanitiseToNodes } from '@/frame/markup/sanitise'
import { packaged } from '@/frame/ui/packaged'
import { AppCall } from '../app-call'
import { pageId, type Article } from '../article'
import { addCaseLabel } from './case-label'
import { formatParagraphs } from './paragraphs'
import { prepareCasePicture, preparePicture } from './pictures'
import { linkVehicles } from './vehicle-links'

/** From the local package the host serves pictures, and videos must play inside the page. */
function serveByHost(content: DocumentFragment) {
  for (const video of content.querySelectorAll('video')) {
    video.setAttribute('webkit-playsinline', 'true')
    video.setAttribute('playsinline', 'true')
    video.setAttribute('controlsList', 'nodownload')
  }
  for (const [element, attribute] of [
    ['img', 'src'],
    ['video', 'poster'],
  ]) {
    for (const shown of content.querySelectorAll(`${element}[${attribute}]`)) {
      // Where packaged gives no address, the one from the markup stays.
      const address = packaged(shown.getAttribute(attribute) ?? '')
      if (address) shown.setAttribute(attribute, address)
    }
  }
}

/** Turns an article's markup into the nodes of the page's body. Nothing of it loads before it stands there. */
export function prepareBody(article: Article) {
  const content = sanitiseToNodes(article.markup, 'article')
  // This must come before the pictures are prepared: preparePicture copies src into data-url and
  // then removes it, so afterwards the selector img[src] would no longer find those pictures.
  if (window.isFile) serveByHost(content)

  for (const picture of content.querySelectorAll<HTMLImageElement>('.zorbel-picture-area'))
    preparePicture(picture, article)
  for (const picture of content.querySelectorAll<HTMLImageElement>('.zorbel-modify-area')) {
    addCaseLabel(picture, article)
    prepareCasePicture(picture, article)
  }
  for (const link of content.querySelectorAll<HTMLElement>('.zorbel-link-mes')) {
    const address = safeAddress(link.getAttribute('href') ?? '')
    if (address) link.onclick = () => void AppCall.open(address)
  }
  const paragraphs = content.querySelectorAll<HTMLElement>('.zorbel-paragraph')
  // The list from querySelectorAll is static, so both steps walk the same paragraphs although this
  // one inserts links. A record without an id falls back to the one in the page's address, so that
  // logged taps still name an article.
  linkVehicles(paragraphs, article.vehicles, article.id || pageId)
  formatParagraphs(paragraphs, article.fontStep)
  for (const place of content.querySelectorAll<HTMLElement>('zorbel-article')) {
    place.onclick = () => AppCall.articleHtmlAction({ action: 'goDetail', id: linkedArticleId(place) })
    fillLinkedArticle(place)
  }

  // The handlers hang on these very nodes. The caller has to insert the fragment itself, as a
  // detour through innerHTML would lose them.
  return content
}
