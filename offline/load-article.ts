import { plainGet } from '@/frame/server/plain-get'
import { record, text } from '@/frame/server/read'
import { settings } from '@/frame/settings'
import { api, site } from './addresses'
import { AppCall, askHost } from './app-call'
import { isCycling, readArticle, type Article } from './article'

/** The values beside the id are fixed by the server. */
const articleAddress = (id: string) =>
  api(
    isCycling
      ? `carport/cycling/route/detail?id=${id}&lon=120.671242&lat=31.297734&uid=-1`
      : `forum/wap/public/businessEssayController/action-22004?id=${id}&sourceType=C4CA4238A0B923820DCC509A6F75849B&platform=3&version=3.53.0`,
  )

async function loadFromServer(): Promise<Article | undefined> {
  const id = new URLSearchParams(location.search).get('id') ?? '0'
  const { code, data } = record(await plainGet(articleAddress(encodeURIComponent(id))))
  if (code !== 0) return undefined
  const article = readArticle(data)
  return { ...article, markup: text(await plainGet(article.bodyAddress || site(settings.articleWithoutBody))) }
}

/** Takes the text of an element that the host has put into the page, and the element with it. */
function takeInjected(name: 'injectTitle' | 'injectBody') {
  const element = document.querySelector(`.${name}`)
  element?.remove()
  return element?.textContent
}

async function loadFromHost(): Promise<Article | undefined> {
  const { code, data } = await askHost({ action: 'getDetail' }, 'code')
  if (code !== 0) return undefined
  const article = readArticle(data)
  await askHost({ action: 'injectHtml' })
  if (article.markup) return article

  const title = takeInjected('injectTitle') ?? article.title
  const markup = takeInjected('injectBody')
  if (markup === undefined) AppCall.alert('信息异常：未获取到内容')
  return { ...article, title, markup: markup ?? '' }
}

/** The article or riding record; none when there is none to be had. */
export const loadArticle = () => (window.isClient ? loadFromHost() : loadFromServer())
