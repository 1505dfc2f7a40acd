import type { HostAnswers, HostOperations } from '@/frame/host'
import { photos } from './album'
import { offlineArticle } from './offline-article'
import { calls } from './calls'
import { isLocationRefused, place } from './location'
import { ask, notice } from './panel'

/** Answers the operation itself. Android hears only what is answered before the operation returns. */
type Reply = (answer: string) => void

/** A method's type, so that each operation may say which values it relies on the page to send. */
export type Operation = { play(reply: Reply, ...values: unknown[]): void }['play']

/** Calls what the page installed for a later answer, as both apps do. */
function tell<Slot extends keyof HostAnswers>(slot: Slot, answer: HostAnswers[Slot]) {
  window.bridge[slot]?.(typeof answer === 'object' ? JSON.stringify(answer) : String(answer))
}

/** Asks, and tells the page what was chosen. A choice without answer is one that hosts keep to themselves. */
async function askAndTell<Slot extends keyof HostAnswers>(
  slot: Slot, title: string, choices: Record<string, HostAnswers[Slot] | undefined>, note?: string,
) {
  const chosen = await ask(title, choices, note)
  if (chosen !== undefined) tell(slot, chosen)
}

const soon = (answer: () => void) => void setTimeout(answer, 50)

/** What the app keeps on the phone for its pages. */
const kept = (name: string) => localStorage.getItem(`stand-in-${name}`) ?? '{}'
const keep = (name: string, value: object) => localStorage.setItem(`stand-in-${name}`, JSON.stringify(value))

/** The stand-in servers' rider logs in. */
async function logRiderIn() {
  const token = 'token-of-rider'
  const answer = await fetch('/api/web/fetchPersonalInfo?uid=1001', { headers: { token } })
  const { data } = await answer.json()
  window.bridge.getUserDataCallback?.(JSON.stringify({ ...data, token }))
}

/** The payment company tells the shop's server, then the app tells the page. */
async function pay(slot: 'payCallback' | 'payNewCallback', order: { orderNumber: string | number }) {
  const paid = { code: 0, data: null, msg: '支付成功' }
  const chosen = await ask('支付订单', {
    支付成功: paid,
    取消支付: { code: -2, data: null, msg: '用户取消支付' },
    支付失败: { code: -1, data: null, msg: '支付失败' },
  }, `订单号 ${order.orderNumber}`)
  if (chosen === paid) await fetch('/api/stand-in/paid', { method: 'POST', body: JSON.stringify(order) })
  tell(slot, chosen)
}

const published = { 发布: 'ok', 取消: undefined }

/** Shares what the page set last. */
export function share() {
  const data = calls.filter(({ operation }) => operation === 'share').pop()?.values[0]
  askAndTell('shareSuccess', '分享到', { 微信好友: 'weixin', 朋友圈: 'pengyouquan', QQ: 'qq', 取消: undefined }, JSON.stringify(data))
}

const take = () => {}

/** All that pages may send, and what the app does with it. */
const catalogue = {
  async login(reply: Reply) {
    // An Android app can't answer later: its page goes on under the login screen.
    if (window.NativeCall) reply('opened')
    if (await ask('登录 Velorn', { 登录: true, 取消: false }, '山路十八弯')) await logRiderIn()
    if (!window.NativeCall) reply('closed')
  },
  register: logRiderIn,
  getUserData: (reply: Reply) => reply(localStorage.getItem('user') ?? '{}'),
  getDeviceData: (reply: Reply) => reply(JSON.stringify({ deviceId: 'stand-in-phone', network: 'wifi' })),
  getQueryInfo: (reply: Reply) => reply(kept('identity')),
  saveQueryInfo: (_: Reply, identity: object) => keep('identity', identity),
  getStoreKey: (reply: Reply, key: string) => reply(JSON.stringify(JSON.parse(kept('values'))[key] ?? {})),
  setStoreKeyValue(_: Reply, values: Record<string, object>) {
    const known = JSON.parse(kept('values'))
    Object.entries(values).forEach(([key, value]) => (known[key] = { ...known[key], ...value }))
    keep('values', known)
  },

  getStatusBarHeight: (reply: Reply) => reply('24'),
  alert: (_: Reply, message: unknown) => notice(typeof message === 'string' ? message : JSON.stringify(message)),

  navigate(_: Reply, { type }: { type: string }) {
    if (type === 'used_car_order') askAndTell('navigateRelease', '二手车订单', { 订单有变化: { code: '0', type }, 返回: undefined })
  },
  navigateByEnergy: (_: Reply, { type }: { type: string }) =>
    askAndTell('messageRelease', '账号设置', {
      保存修改: type === 'type_change_phone_number' ? { type: 'update', newPhone: '13800000002' } : { type: 'update' },
      返回: undefined,
    }, type),
  messageInteraction: () => askAndTell('messageRelease', '消息中心', { 全部已读: { type: 'update' }, 返回: undefined }),

  openShareLayer: share,
  openNewShareLayer: share,
  goShare: (_: Reply, { type }: { type: string }) => soon(() => tell('shareSuccess', type)),

  pay: (_: Reply, order: { orderNumber: string }) => pay('payCallback', order),
  payNew: (_: Reply, order: { orderNumber: string }) => pay('payNewCallback', order),
  navigationSelectAddress: (reply: Reply) => reply(JSON.stringify({
    shippingAddressId: 1, shippingPerson: '林骑', shippingMobile: '138****0001', decryptMobile: '13800000001',
    shippingProvince: '上海市', shippingCity: '上海市', shippingCounty: '徐汇区', shippingAddress: '龙腾大道2555号3幢201室', shippingDefault: 1,
  })),

  getLocation: () => soon(() => tell('getLocationCallback', isLocationRefused() ? { code: 1, lng: '', lat: '' } : { code: 0, ...place })),
  async setLocationPermission() {
    const permission = await ask('允许 Velorn 使用位置？', { 允许: 'granted', 不允许: 'refused' })
    sessionStorage.setItem('stand-in-location', permission)
    tell('locationPermissionRelease', isLocationRefused() ? '1' : '0')
  },
  getProvinces: () => askAndTell('provincesRelease', '选择城市', {
    上海市: { provinceName: '上海市', cityName: '上海市' },
    杭州市: { provinceName: '浙江省', cityName: '杭州市' },
    四川省: { provinceName: '四川省', cityName: '' },
    取消: undefined,
  }),
  hvPositionSelection: (_: Reply, sites: HostAnswers['hvPositionSelection'][]) =>
    askAndTell('hvPositionSelection', '选择检测门店', Object.fromEntries([...sites.slice(0, 5).map(site => [site.orgName, site]), ['取消', undefined]])),
  hvSiteSelection: () => askAndTell('hvSiteSelection', '选择上门地点', {
    徐汇滨江: { orgName: '徐汇滨江', orgAddr: '上海市徐汇区龙腾大道2555号', latitude: 31.1836, longitude: 121.4628 },
    取消: undefined,
  }),

  seeImageViewer: (_: Reply, { img, index }: { img: unknown[]; index: number }) => notice(`图片 ${index + 1} / ${img.length}`),
  saveImg: () => notice('已保存到相册'),
  getOSPhotosWithCount(_: Reply, { count }: { count: number }) {
    // Android's pages open their own file input.
    if (window.NativeCall) return
    const some = Math.min(count, 3)
    askAndTell('getOSPhotosWithCountRelease', '相册', { [`选择 ${some} 张`]: { image: photos(some) }, 取消: undefined })
  },
  iosOpenInput: () => askAndTell('iosOpenInputRelease', '相册', { '选择 1 张': { image: photos(1)[0] }, 取消: undefined }),

  newCircle: () => askAndTell('circleRelease', '发布动态', published),
  goToComment: () => askAndTell('updataCircleRelease', '发表评论', published),
  jumpToReleaseStoryUgc: () => askAndTell('handleUGCRefreshPageEvent', '发布作品', published),
  vehicleCertification: () => askAndTell('vehicleCertificationRelease', '选择车型', {
    '云驰 450SR': { brandName: '云驰', goodsCarName: '450SR', goodsId: 2001 },
    '山岳 ADV 800': { brandName: '山岳', goodName: 'ADV 800', goodId: 2002 },
    取消: undefined,
  }),
  requestAdvideo: () => askAndTell('adVideoPlayedRelease', '激励视频', { 看完了: { code: '0' }, 中途关闭: { code: '1' } }),
  viewHistoryCount: (_: Reply, days: string) => soon(() => tell('viewHistoryCountRelease', Number(days) * 3)),
  searchHistoryCount: () => soon(() => tell('searchHistoryCountRelease', '26')),

  // What pages only send.
  closeAccount: take, notificationMessage: take,
  setTitle: take, setHeadState: take, changeStatusBarColor: take, changeOrientation: take, navigationRightArea: take,
  close: take, back: take, postDurationTack: take,
  open: take, navigateRealPersonCertification: take, jumpApplet: take, launchEmallMiniProgram: take,
  launchEmallMiniProgramWithUrl: take, openOtherAppUrlRouter: take,
  share: take, shareText: take,
  zorbelMallCustomer: take, qiyuService: take, priceCustomerService: take, shopWechat: take, navigationMall: take,
  navigationCoupon: take, openMall: take,
  navigationDelivery: take, selectDeliveryAddress: take, setRefreshShopOrder: take, bookTestDrive: take,
  getReservePrice: take, decryptAgencyPhone: take, carDetail: take,
  mapNavigation: take, showMapNavigation: take, hvPositionNavigation: take,
  informationData: take, jumpToReleaseStory: take, jumpToReleaseVideo: take, secondHandReporterComplete: take,
  liveSignResultCall: take, report: take,
  goPersonalLetter: take, navigationGrowOfficer: take, commentOfficerTab: take, jumpCyclingRoute: take,
  jumpPunchPoint: take,
  ...offlineArticle,
} satisfies Record<keyof HostOperations, Operation>

export const operations: Record<string, Operation> = catalogue
