import type { ArticleAction, ArticlePicture } from '@/frame/host/operations/offline-article'
import type { HostRequest } from '@/frame/host/operations/account'
import { recommendedUsers, recordWith } from '../offline-articles'
import { drawPicture } from '../pictures'
import { element } from './element'
import type { Operation } from './answers'
import { notice } from './panel'

/** The host names pictures by their full address. */
const pictureHost = location.protocol === 'file:' ? 'https://pictures.velorn.example' : location.origin
const withHost = (text: string) => text.replace(/\/static\/img\//g, `${pictureHost}/static/img/`)

const opened = recordWith(new URLSearchParams(location.search).get('id'))

/** What the host does with an action, and what it answers. A method's type, so that each may say what it relies on. */
type Action = { play(action: unknown): object | void }['play']

const actions: Record<ArticleAction['action'], Action> = {
  getDetail: () =>
    opened ? { code: 0, msg: '', data: { ...opened, webData: undefined } } : { code: 404, msg: '内容不存在' },
  /** Puts title and body into the page as texts. */
  injectHtml() {
    document.body.append(
      element('div', { className: 'injectTitle', textContent: opened?.title }),
      element('div', { className: 'injectBody', textContent: withHost(opened?.webData ?? '') }),
    )
    return {}
  },
  getHeight: () => ({ clientHeight: innerHeight, clientWidth: innerWidth }),
  attention: ({ followType }: { followType: number }) => ({ followType: followType === 2 ? 0 : 2 }),
  showBigImg: ({ imgList, index }: { imgList: ArticlePicture[]; index: number }) =>
    notice(`图片 ${index + 1} / ${imgList.length}`),
  goHomePage: ({ userId }: { userId: string }) => notice(`用户主页 ${userId}`),
  goDetail: ({ id }: { id: string }) => notice(`文章 ${id}`),
}

/** The requests that the page leaves to the host. */
const answers: Record<string, unknown> = {
  '/uic/follow/recommendUser': recommendedUsers,
  '/am/log/v1/json': null,
}

export const offlineArticle = {
  articleHtmlAction(reply, action: ArticleAction) {
    const answer = actions[action.action](action)
    if (answer) reply(withHost(JSON.stringify(answer)))
  },
  request(_, { url, hash }: HostRequest) {
    const path = Object.keys(answers).find(path => url.includes(path))
    const answer = path ? { code: 0, msg: '', data: answers[path] } : { code: 404, msg: '没有替身' }
    setTimeout(() => window.bridge[`${hash}RequestCallback`]?.(withHost(JSON.stringify(answer))), 50)
  },
  getOfflinePackageVersion: reply => reply('1.0.10'),
} satisfies Record<string, Operation>

/** The scheme under which the host serves pictures to its package: no browser knows it. */
export function servePackagedPictures() {
  const serve = (attribute: 'src' | 'poster') => {
    for (const shown of document.querySelectorAll(`[${attribute}^=zorbix], [${attribute}^="/static/img/"]`)) {
      const path = shown.getAttribute(attribute)?.replace(/^zorbixs?:\/\/[^/]*|\?.*/g, '') ?? ''
      shown.setAttribute(attribute, 'data:image/svg+xml,' + encodeURIComponent(drawPicture(path)))
    }
  }
  new MutationObserver(() => {
    serve('src')
    serve('poster')
  }).observe(document, { subtree: true, childList: true, attributeFilter: ['src', 'poster'] })
}
