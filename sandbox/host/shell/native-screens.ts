import type { HostOperations } from '@/frame/host'
import { element } from '../element'

/** Operations that lead to a screen of the app's own, and tell the page nothing. */
export const nativeScreens = {
  closeAccount: '注销账号',
  navigateRealPersonCertification: '实人认证',
  jumpApplet: '微信小程序',
  launchEmallMiniProgram: '商城小程序',
  launchEmallMiniProgramWithUrl: '商城小程序',
  openOtherAppUrlRouter: '另一个App',
  shareText: '分享到微信',
  zorbelMallCustomer: '商城客服',
  qiyuService: '在线客服',
  priceCustomerService: '询价客服',
  shopWechat: '商家微信',
  navigationMall: '商城',
  navigationCoupon: '优惠券',
  openMall: '商品详情',
  navigationDelivery: '物流详情',
  bookTestDrive: '预约试驾',
  getReservePrice: '询底价',
  decryptAgencyPhone: '致电商家',
  mapNavigation: '地图导航',
  showMapNavigation: '地图导航',
  hvPositionNavigation: '地图导航',
  jumpToReleaseStory: '发布动态',
  jumpToReleaseVideo: '发布视频',
  report: '举报',
  goPersonalLetter: '私信',
  navigationGrowOfficer: '成长官',
  commentOfficerTab: '评论官',
  jumpCyclingRoute: '骑行路线',
  jumpPunchPoint: '打卡点',
} satisfies Partial<Record<keyof HostOperations, string>>

/** Stands for a screen that no page of ours draws: what it is, and what it was given. */
export const nativeScreen = (kind: string, name: string, given?: unknown) =>
  element(
    'div',
    { className: 'native' },
    element('small', {}, kind),
    element('h2', {}, name),
    element('pre', { hidden: !given }, typeof given === 'string' ? given : JSON.stringify(given ?? '', null, 2)),
    element('a', { href: '/all-pages' }, '全部页面'),
  )
