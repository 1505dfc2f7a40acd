/*
 * Builds the article page's requests to the host and turns the answers into values. Each request
 * travels as JSON text, and one wrapped callback is both left on `window.bridge` and handed to
 * `client.call`. A new request replaces the bridge slot of the previous one, whatever its action
 * was.
 */
import { client } from '../client'

export type ArticleAction =
  | { action: 'getDetail' }
  | { action: 'injectHtml' }
  | { action: 'getHeight'; titleHeight: number | null; contentHeight: number }
  | { action: 'attention'; followType: number; userId: string | number }
  | { action: 'showBigImg'; imgList: ArticlePicture[]; index: number }
  | { action: 'goDetail'; id: string | number }
  | { action: 'goHomePage'; userId: string | number }

/** A picture with its place on the screen, from which the host's viewer lets it grow. */
export interface ArticlePicture {
  src: string
  desc?: string
  x?: number
  y?: number
  width?: number
  height?: number
}

function readArticleAnswer(answer: unknown, action: ArticleAction['action']) {
  if (typeof answer !== 'string') return answer
  try {
    // Only Android's answer to `getDetail` goes through `replaceJsonValue` before parsing.
    return JSON.parse(window.isAndroid && action === 'getDetail' ? client.replaceJsonValue(answer) : answer)
  } catch (error) {
    client.call('alert', 'html：' + (error instanceof Error ? error.message : String(error)))
    // Callers get null for unreadable text, so they must be ready for it.
    return null
  }
}

/** What the page of the local package asks of the host. */
export const offlineArticleOperations = {
  articleHtmlAction(action: ArticleAction, callback?: (answer: unknown) => void) {
    // Without a callback the answer isn't even parsed, so bad text raises no alert.
    const slot = (answer?: unknown) => callback?.(readArticleAnswer(answer, action.action))
    window.bridge.articleHtmlActionCallback = slot
    return client.call('articleHtmlAction', JSON.stringify(action), slot)
  },

  getOfflinePackageVersion(callback: (version: string) => void) {
    // A missing answer arrives as an empty string.
    const slot = (answer?: unknown) => callback(String(answer ?? ''))
    window.bridge.getOfflinePackageVersionCallback = slot
    return client.call('getOfflinePackageVersion', JSON.stringify({ type: 'main' }), slot)
  },
}
