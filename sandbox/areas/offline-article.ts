import { file, refuse, type Area } from '../call.ts'
import { recordWith } from '../offline-articles.ts'

/** The record without its body: browsers fetch that from the content host. */
function record(id: string, bodyField: 'webHtmlDownloadUrl' | 'htmlUrl') {
  const found = recordWith(id)
  return found ? { ...found, webData: undefined, [bodyField]: `/resource/article/${id}.html` } : refuse(404, '内容不存在')
}

const bodies = Object.fromEntries(['301', '302', '401'].map(id =>
  [`GET resource/article/${id}.html`, () => file(recordWith(id)?.webData)]))

/** What the offline article page asks for in a browser, and for the cards of linked articles. */
export const offlineArticle: Area = {
  'GET forum/wap/public/businessEssayController/action-22004': ({ query }) => record(query.id, 'webHtmlDownloadUrl'),
  'GET carport/cycling/route/detail': ({ query }) => record(query.id, 'htmlUrl'),
  ...bodies,
  'GET resource/article/without-body.html': () => file('<p class="zorbel-paragraph">正文暂时无法显示</p>'),
  'GET forum/public/businessEssayController/action-22222': ({ query }) => {
    const article = recordWith(query.essayIds)
    return article ? [{
      cTitle: article.title,
      shortContent: '全部可逆，随时能还原',
      nViewCnt: article.viewcnt,
      nReplyCnt: 36,
      cImg: JSON.stringify([{ img: '/static/img/article/paint-side.jpg' }]),
    }] : []
  },
}
