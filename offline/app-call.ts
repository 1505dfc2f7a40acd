import { client } from '@/frame/host/client'
import { init } from '@/frame/host/handshake'
import { accountOperations } from '@/frame/host/operations/account'
import { navigationOperations } from '@/frame/host/operations/navigation'
import { offlineArticleOperations, type ArticleAction } from '@/frame/host/operations/offline-article'
import { pageFrameOperations } from '@/frame/host/operations/page-frame'
import { placeOperations } from '@/frame/host/operations/places'
import { record, type Raw } from '@/frame/server/read'

const { login, request } = accountOperations
const { open, navigate } = navigationOperations
const { articleHtmlAction, getOfflinePackageVersion } = offlineArticleOperations
const { alert } = pageFrameOperations
const { showMapNavigation } = placeOperations

/** The host, with the few operations that this page needs. */
export const AppCall = client.extend({
  init,
  login,
  request,
  open,
  navigate,
  articleHtmlAction,
  getOfflinePackageVersion,
  alert,
  showMapNavigation,
})

/**
 * Asks the host about the article. A host that answers late answers the newest question:
 * what lacks the field that this one is about was meant for an earlier one.
 */
export const askHost = (action: ArticleAction, about?: string) =>
  new Promise<Raw>(resolve =>
    AppCall.articleHtmlAction(action, answer => {
      const given = record(answer)
      if (!about || (given[about] ?? null) !== null) resolve(given)
    }),
  )
