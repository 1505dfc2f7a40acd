import { plainGet } from '@/frame/server/plain-get'
import { record, text } from '@/frame/server/read'
import { settings } from '@/frame/settings'
import { api, site } from './addresses'
import { AppCall, askHost } from './app-call'
import { isCycling, pageId, readArticle, type Article } from './article'

/** The values beside the id are fixed by the server. */
const articleAddress = (id: string) =>
  api(
    isCycling
      ? `carport/cycling/route/detail?id=${id}&lon=120.671242&lat=31.297734&uid=-1`
      : `forum/wap/public/businessEssayController/action-22004?id=${id}&sourceType=C4CA4238A0B923820DCC509A6F75849B&platform=3&version=3.53.0`,
  )

const askForRecord = async () =>
  window.isClient
    ? askHost({ action: 'getDetail' }, 'code')
    : record(await plainGet(articleAddress(encodeURIComponent(pageId))))

/** The article or riding record, mostly without its body; none when there is none to be had. */
export async function loadArticle() {
  const { code, data } = await askForRecord()
  return code === 0 ? readArticle(data) : undefined
}

/** Takes the text of an element that the host has put into the page, and the element with it. */
function takeInjected(name: 'injectTitle' | 'injectBody') {
  const element = document.querySelector(`.${name}`)
  element?.remove()
  return element?.textContent
}

async function withBodyFromHost(article: Article): Promise<Article> {
  await askHost({ action: 'injectHtml' })
  if (article.markup) return article

  const title = takeInjected('injectTitle') ?? article.title
  const markup = takeInjected('injectBody')
  if (markup === undefined) AppCall.alert('信息异常：未获取到内容')
  return { ...article, title, markup: markup ?? '' }
}

/** The article with the markup of its body. With it the host may give another title. */
export const withBody = async (article: Article): Promise<Article> =>
  window.isClient
    ? withBodyFromHost(article)
    : { ...article, markup: text(await plainGet(article.bodyAddress || site(settings.articleWithoutBody))) }
