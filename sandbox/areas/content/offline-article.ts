/*
 * Turns stored article records into two shapes: a detail without its markup, which names a file to
 * fetch instead, and a short card. An unknown id is refused for the first and gives an empty list
 * for the second.
 */
import { file, refuse, type Area } from '../../call.ts'
import { recordWith } from '../../offline-articles.ts'

/** What the offline article page asks for in a browser beside the article, and the cards of linked articles. */
export const calls: Area = {
  'POST /behaviour-log/am/log/v1/json': () => null,
  'GET carport/cycling/route/detail': ({ query }) => {
    // For 401 `htmlUrl` becomes /resource/article/401.html, an address that items.ts answers.
    const record = recordWith(query.id)
    return record
      ? { ...record, webData: undefined, htmlUrl: `/resource/article/${query.id}.html` }
      : refuse(404, '内容不存在')
  },
  'GET resource/article/without-body.html': () => file('<p class="zorbel-paragraph">正文暂时无法显示</p>'),
  'GET forum/public/businessEssayController/action-22222': ({ query }) => {
    // `cImg` is a list written as a JSON string, so it has to be parsed before use.
    const article = recordWith(query.essayIds)
    return article
      ? [
          {
            cTitle: article.title,
            shortContent: '全部可逆，随时能还原',
            nViewCnt: article.viewcnt,
            nReplyCnt: 36,
            cImg: JSON.stringify([{ img: '/static/img/article/paint-side.jpg' }]),
          },
        ]
      : []
  },
}
