/*
 * Joins the operation groups, the handshake and the version checks into the one `AppCall` object
 * that pages use, both as an import and on `window`. `client.extend` adds them to the client
 * itself, so `AppCall` and `client` are the same object, and a member named like one of the
 * client's own would replace it.
 */
import { deliverEvents } from '../tracking'
import { client } from './client'
import { init } from './handshake'
import { accountOperations } from './operations/account'
import { commerceOperations } from './operations/commerce'
import { communityOperations } from './operations/community'
import { navigationOperations } from './operations/navigation'
import { offlineArticleOperations } from './operations/offline-article'
import { dropPendingTitle, pageFrameOperations } from './operations/page-frame'
import { pictureOperations } from './operations/pictures'
import { placeOperations } from './operations/places'
import { sharingOperations } from './operations/sharing'
import { getAppPackage, getAppVersion, isAppVersionGreatThan } from './version'

const operations = {
  ...accountOperations,
  ...pageFrameOperations,
  ...navigationOperations,
  ...sharingOperations,
  ...commerceOperations,
  ...placeOperations,
  ...pictureOperations,
  ...communityOperations,
  ...offlineArticleOperations,
  // Must stay below the spreads to replace the `close` from `pageFrameOperations`, which it still
  // calls. Events are handed over first, since a page that the host has closed may not get to run
  // anything more.
  close() {
    deliverEvents()
    return pageFrameOperations.close()
  },
}
/** Every operation that a host may be asked for, by name. */
export type HostOperations = typeof operations

/** The host app, as pages talk to it. Outside the app every operation is silently dropped. */
export const AppCall = client.extend({
  init,
  getAppVersion,
  getAppPackage,
  isAppVersionGreatThan,
  dropPendingTitle,
  ...operations,
})

declare global {
  interface Window {
    AppCall: typeof AppCall
  }
}
window.AppCall = AppCall

export { openMiniProgramPage } from './mini-program'
export { shareTracking } from './share-tracking'
export { installAnswer, type HostAnswers, type HostLocation } from './answers'
export type { DealerRecord } from './operations/commerce'
export type { ShareData } from './operations/sharing'
