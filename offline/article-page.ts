import { element } from '@/content/article/element'
import { followAnchor } from '@/frame/markup/anchors'
import { settle } from '@/frame/markup/pictures'
import { isCycling, type Article } from './article'
import { formatParagraphs } from './body/paragraphs'
import { prepareBody } from './body/prepare-body'
import { authorLine } from './head/author-line'
import { routeBox } from './head/route-box'
import { reportHeights } from './heights'
import { onHostEvent } from './host-events'
import { lazyLoad } from './lazy-pictures'
import { loadArticle, withBody } from './load-article'
import { setImgList } from './picture-viewer'
import { wait } from './wait'

/** More parts of an article than fit on a screen. */
const firstScreen = 12

/** The colours themselves stand in the style sheet. */
const setDayNight = (isNight: boolean) => void document.documentElement.classList.toggle('night', isNight)

function showHeader(article: Article) {
  const header = element(
    'header',
    '',
    isCycling || article.id ? authorLine(article) : '',
    isCycling && article.route.picture ? routeBox(article) : '',
  )
  document.querySelector('#app')?.append(header)
  showTitle(article)
}

function showTitle({ title }: Article) {
  document.querySelector('header .title')?.remove()
  if (title) document.querySelector('header')?.prepend(element('h1', 'title', title))
}

/** Shows the article or riding record, the header first; the page stays empty when there is none to be had. */
export async function showArticle() {
  const announced = await loadArticle()
  if (!announced) return
  setDayNight(announced.isNight)
  showHeader(announced)

  const article = await withBody(announced)
  if (article.title !== announced.title) showTitle(article)
  const content = prepareBody(article)
  const body = element('section', 'body rich-text article-markup', ...[...content.childNodes].slice(0, firstScreen))
  body.onclick = followAnchor
  for (const event of ['load', 'error']) body.addEventListener(event, settle, true)
  document.querySelector('#app')?.append(body)
  // A phone lays out long articles for a while: their beginning is there to read before.
  await wait(20)
  body.append(content)

  lazyLoad()
  lazyLoad(await reportHeights())
  setImgList()
}

/** The reader changes colours and letters in the host. */
export function followHostLook() {
  onHostEvent('updateDayNightFromApp', style => {
    if (['0', '1'].includes(style)) setDayNight(style === '1')
  })
  onHostEvent('updateFontFromApp', step => formatParagraphs(document.querySelectorAll('.body .zorbel-paragraph'), step))
}
