/*
 * Gathers what the host does for the operations a page may send into one catalogue, partly spread
 * from other modules. The channels look an operation up by name and hand it a reply function, then
 * the values already read from JSON. An entry answers through that reply, or through tell, which
 * calls a slot on window.bridge, or not at all. A name of HostOperations left out of the catalogue
 * fails to compile.
 */
import type { HostOperations } from '@/frame/host'
import { models } from '../data/vehicles'
import { albumOperations } from './album'
import { askAndTell, tell, type Operation } from './answers'
import { calls } from './calls'
import { leaveResult } from './left-results'
import { offlineArticle } from './offline-article'
import { ask, notice } from './panel'
import { paymentOperations } from './payment'
import { placeOperations } from './places'
import { readerOperations } from './reader'

/** Shares what the page set last. */
export function share() {
  // Relies on receive having recorded the calls: after share with A and then with B, the sheet
  // shows B. Without such a call data is undefined, and ask falls back to its empty note.
  const data = calls.filter(({ operation }) => operation === 'share').pop()?.values[0]
  askAndTell(
    'shareSuccess',
    '分享到',
    { 微信好友: 'weixin', 朋友圈: 'pengyouquan', QQ: 'qq', 取消: undefined },
    JSON.stringify(data),
  )
}

/** What is written in the app's own editors, the app sends by itself before it tells the page. */
async function publish(title: string, path: string, post: object) {
  const isPublished = await ask(title, { 发布: true, 取消: false })
  const headers = { 'Content-Type': 'application/json', token: localStorage.getItem('token') ?? '' }
  // Awaited, so that the page is told only after the server has answered. If the connection fails,
  // the rejection keeps the callers from telling the page anything.
  if (isPublished) await fetch(`/api/${path}`, { method: 'POST', headers, body: JSON.stringify(post) })
  return isPublished
}

/**
 * Pairs for Object.fromEntries, which makes them the picker's buttons. Of two models with the same
 * goodName only the later would remain.
 */
const pickable = models
  .slice(0, 3)
  .map(({ goodId, goodName, brand: { brandName } }) => [goodName, { brandName, goodName, goodId }])

/** The server hears of it, but the page doesn't. */
const tellServer = (path: string) => () => void navigator.sendBeacon(`/api/${path}`)

/**
 * Lets the operation return first: the page's slot is called 50 ms later.
 */
const soon = (answer: () => void) => void setTimeout(answer, 50)
/**
 * The channel has already passed the call to receive, which records it and informs the shell, so
 * nothing is left to do.
 */
const take = () => {}

/** All that pages may send, and what the app does with it. */
const catalogue = {
  ...readerOperations,
  ...placeOperations,
  ...paymentOperations,
  ...albumOperations,
  ...offlineArticle,

  // Replied before returning, so Android hears it as well as iOS.
  getStatusBarHeight: reply => reply('24'),
  alert: (_, message: unknown) => notice(typeof message === 'string' ? message : JSON.stringify(message)),

  navigate(_, { type, jumpUrl }: { type: string; jumpUrl: string }) {
    if (type === 'used_car_order')
      askAndTell('navigateRelease', '二手车订单', { 订单有变化: { code: '0', type }, 返回: undefined })
    // Independent of the order sheet above. The result is stored right away, without waiting for a
    // screen, and paths without an entry store nothing.
    if (jumpUrl) leaveResult(jumpUrl)
  },
  // Only a change of phone number answers with newPhone. The type also serves as the note under
  // the sheet's title.
  navigateByEnergy: (_, { type }: { type: string }) =>
    askAndTell(
      'messageRelease',
      '账号设置',
      {
        保存修改:
          type === 'type_change_phone_number' ? { type: 'update', newPhone: '13800000002' } : { type: 'update' },
        返回: undefined,
      },
      type,
    ),
  messageInteraction: () => askAndTell('messageRelease', '消息中心', { 全部已读: { type: 'update' }, 返回: undefined }),

  openShareLayer: share,
  openNewShareLayer: share,
  // Asks nobody: the page hears its own type back as a success.
  goShare: (_, { type }: { type: string }) => soon(() => tell('shareSuccess', type)),

  async newCircle(_, post: object) {
    if (await publish('发布动态', 'app/newCircle', post)) tell('circleRelease', 'ok')
  },
  // The server gets realityid as replyId, while the page hears only the id.
  async goToComment(_, { id, realityid }: { id: string; realityid: string }) {
    const comment = { relatedId: id, replyId: realityid, content: '好看！下次一起骑。' }
    if (await publish('发表评论', 'web/postComment', comment)) tell('updataCircleRelease', { id })
  },
  async jumpToReleaseStoryUgc(_, { act, type }: { act: { actId: string }; type: string }) {
    const submission = { activityId: act.actId, type }
    if (await publish('发布作品', 'app/submitToActivity', submission)) tell('handleUGCRefreshPageEvent', 'ok')
  },
  vehicleCertification: () =>
    askAndTell('vehicleCertificationRelease', '选择车型', { ...Object.fromEntries(pickable), 取消: undefined }),
  // Both buttons answer here, so leaving early reaches the page too, as code '1'.
  requestAdvideo: () =>
    askAndTell('adVideoPlayedRelease', '激励视频', { 看完了: { code: '0' }, 中途关闭: { code: '1' } }),
  // Three views a day: '7' gives 21, which tell passes on as text.
  viewHistoryCount: (_, days: string) => soon(() => tell('viewHistoryCountRelease', Number(days) * 3)),
  searchHistoryCount: () => soon(() => tell('searchHistoryCountRelease', '26')),

  navigateRealPersonCertification: tellServer('app/passRealPersonCheck'),
  jumpToReleaseStory: tellServer('app/releaseStory'),

  // What pages only send. The phone around them shows the effect, where there is one.
  closeAccount: take,
  notificationMessage: take,
  setTitle: take,
  setHeadState: take,
  changeStatusBarColor: take,
  changeOrientation: take,
  navigationRightArea: take,
  close: take,
  back: take,
  postDurationTack: take,
  open: take,
  jumpApplet: take,
  launchEmallMiniProgram: take,
  launchEmallMiniProgramWithUrl: take,
  openOtherAppUrlRouter: take,
  share: take,
  shareText: take,
  zorbelMallCustomer: take,
  qiyuService: take,
  priceCustomerService: take,
  shopWechat: take,
  navigationMall: take,
  navigationCoupon: take,
  openMall: take,
  navigationDelivery: take,
  selectDeliveryAddress: take,
  setRefreshShopOrder: take,
  bookTestDrive: take,
  getReservePrice: take,
  decryptAgencyPhone: take,
  carDetail: take,
  mapNavigation: take,
  showMapNavigation: take,
  hvPositionNavigation: take,
  informationData: take,
  jumpToReleaseVideo: take,
  secondHandReporterComplete: take,
  liveSignResultCall: take,
  report: take,
  goPersonalLetter: take,
  navigationGrowOfficer: take,
  commentOfficerTab: take,
  jumpCyclingRoute: take,
  jumpPunchPoint: take,
} satisfies Record<keyof HostOperations, Operation>

/**
 * Widened to string keys, since the channels look up names that arrive at run time.
 */
export const operations: Record<string, Operation> = catalogue
