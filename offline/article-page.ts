import { element } from '@/content/article/element'
import { isCycling } from './article'
import { formatParagraphs } from './body/paragraphs'
import { prepareBody } from './body/prepare-body'
import { authorLine } from './head/author-line'
import { routeBox } from './head/route-box'
import { reportHeights } from './heights'
import { onHostEvent } from './host-events'
import { lazyLoad } from './lazy-pictures'
import { loadArticle } from './load-article'
import { setImgList } from './picture-viewer'
import { wait } from './wait'

/** More parts of an article than fit on a screen. */
const firstScreen = 12

/** The colours themselves stand in the style sheet. */
const setDayNight = (isNight: boolean) => void document.documentElement.classList.toggle('night', isNight)

/** Shows the article or riding record; the page stays empty when there is none to be had. */
export async function showArticle() {
  const article = await loadArticle()
  if (!article) return

  const content = prepareBody(article)
  const body = element('section', 'body article-markup', ...[...content.childNodes].slice(0, firstScreen))
  const head = element(
    'header',
    '',
    article.title && element('h1', 'title', article.title),
    isCycling || article.id ? authorLine(article) : '',
    isCycling && article.route.picture ? routeBox(article) : '',
  )
  setDayNight(article.isNight)
  document.querySelector('#app')?.append(head, body)
  // A phone lays out long articles for a while: their beginning is there to read before.
  await wait(20)
  body.append(content)

  lazyLoad()
  lazyLoad(await reportHeights())
  setImgList()
}

/** The reader changes colours and letters in the host. */
export function followHostLook() {
  onHostEvent('updateDayNightFromApp', style => setDayNight(style === '1'))
  onHostEvent('updateFontFromApp', step => formatParagraphs(document.querySelectorAll('.body .zorbel-paragraph'), step))
}
