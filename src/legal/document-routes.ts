/*
 * Lists the routes of the legal documents for vue-router. A document is shown in one of four ways:
 * by the shared `remoteDocument` page, by the shared `sdkList` page, as a raw text file wrapped by
 * `fixedDocument`, or by a page of its own. The shared pages learn from `props` what to show, and
 * the wrapped texts take their titles from the options beside them. Pages and texts are dynamic
 * imports, so this table does not pull them into the code that loads it.
 */
import type { RouteRecordRaw } from 'vue-router'
import { factoryEdition } from './app-name'
import { toBuiltInSdkList } from './compliance'
import { fixedDocument } from './fixed-document'

/**
 * Four routes share this loader and differ by their `props`. Moving between two of them can keep
 * the same component instance, in which case setup does not run again, so the page has to follow
 * its props.
 */
const remoteDocument = () => import('./pages/remote-document.vue')
/**
 * Five routes share this loader, and `list` selects what they show. Two of them show `main`:
 * `/third-party-sdk` with the guard and `/third-party-sdk-h` without. The second must stay
 * unguarded, because `toBuiltInSdkList` answers with that very path while the session mark is set,
 * and a guard there would redirect to itself without end.
 */
const sdkList = () => import('./pages/third-party-sdk.vue')

/** Earlier versions of the policy had addresses of their own. These now show the current one. */
const privacyDates = [
  '2023-06-12',
  '2023-05-26',
  '2023-04-18',
  '2023-01-03',
  '2022-08-30',
  '2022-06-15',
  '2022-05-18',
  '2022-04-14',
  '2022-03-11',
]

/**
 * With the session mark set, `/third-party-sdk-new` leads to `/third-party-sdk-h` and so to the
 * built-in `main` list. Without it the guard returns true and the remote document opens. Some
 * routes, such as `/factory-privacy` and `/merchants-useragreement`, have no name and can be
 * reached by path only.
 */
export const documentRoutes: RouteRecordRaw[] = [
  // Published in the protocol catalogue
  {
    path: '/useragreement',
    name: 'useragreement',
    component: remoteDocument,
    props: { entryName: '用户协议', dated: true },
  },
  {
    path: '/algorithm-recommendation',
    name: 'algorithm-recommendation',
    component: remoteDocument,
    props: { entryName: '算法推荐服务机制与规则', titleNamesApp: true, keepsTitleInApp: true, keepsShareButton: true },
  },
  {
    path: '/application-permission-description',
    name: 'application-permission-description',
    component: remoteDocument,
    props: { entryName: '应用权限说明', keepsShareButton: true },
  },
  {
    path: '/third-party-sdk-new',
    name: 'third-party-sdk-new',
    component: remoteDocument,
    props: { entryName: '第三方共享个人信息清单', keepsShareButton: true },
    beforeEnter: toBuiltInSdkList,
  },
  { path: '/common-agreement', name: 'common-agreement', component: () => import('./pages/common-agreement.vue') },

  // Privacy policies
  {
    path: '/privacy',
    name: 'privacy',
    alias: privacyDates.map(date => `/privacy/privacy-${date}`),
    // Each date becomes an alias, so "2023-06-12" gives `/privacy/privacy-2023-06-12`. Unlike a
    // redirect, an alias leaves the address as it was opened while the route keeps the name
    // `privacy`. Removing a date from `privacyDates` leaves its old address without a match in
    // this table.
    component: () => import('./pages/privacy.vue'),
  },
  { path: '/factory-privacy', component: () => import('./pages/factory-privacy.vue') },

  // Built-in SDK lists
  {
    path: '/third-party-sdk',
    name: 'third-party-sdk',
    component: sdkList,
    props: { list: 'main' },
    beforeEnter: toBuiltInSdkList,
  },
  { path: '/third-party-sdk-h', name: 'third-party-sdk-h', component: sdkList, props: { list: 'main' } },
  {
    path: '/third-party-sdk-new-h',
    name: 'third-party-sdk-new-h',
    component: sdkList,
    props: { list: 'mainWithHeadings' },
  },
  { path: '/third-party-sdk-factory', name: 'ThirdPartySDK', component: sdkList, props: { list: 'factory' } },
  { path: '/third-party-sdk-merchant', name: 'SDKMerchant', component: sdkList, props: { list: 'merchant' } },

  // Built-in agreements
  { path: '/creator-argeement', name: 'creator-argeement', component: () => import('./pages/creator-argeement.vue') },
  {
    path: '/merchants-useragreement',
    component: fixedDocument(() => import('./texts/merchant-agreement.txt?raw'), { title: '用户协议' }),
  },
  {
    path: '/factory-useragreement',
    component: fixedDocument(() => import('./texts/factory-agreement.txt?raw'), {
      title: '用户协议',
      appName: factoryEdition,
    }),
  },
  {
    path: '/my/protocol/dealer',
    name: 'protocol-dealer',
    component: fixedDocument(() => import('./texts/dealer-agreement.txt?raw'), {
      title: '经销商服务协议',
      canHideTitle: true,
    }),
  },
  {
    path: '/live-protocol',
    name: 'liveProtocol',
    component: fixedDocument(() => import('./texts/live-agreement.txt?raw'), {
      title: 'Velorn直播协议',
      documentTitle: 'Velorn',
    }),
  },
  {
    path: '/my/protocol/second-car',
    name: 'second-car',
    component: fixedDocument(() => import('./texts/used-vehicle-agreement.txt?raw'), { title: '二手车业务服务协议' }),
  },
  {
    path: '/used-car-photo-privacy',
    name: 'used-car-photo-privacy',
    component: fixedDocument(() => import('./texts/used-shop-privacy.txt?raw'), { title: '隐私政策' }),
  },

  // Notices
  { path: '/alipay-help', name: 'alipay-help', component: () => import('./pages/alipay-help.vue') },
  {
    path: '/cancellation-notice',
    name: 'CancellationNotice',
    component: fixedDocument(() => import('./texts/cancellation-notice.txt?raw')),
  },
  {
    path: '/about-personalized-advertising',
    name: 'about-personalized-advertising',
    component: fixedDocument(() => import('./texts/personalized-advertising.txt?raw'), {
      title: '个性化广告',
      keepsTitleInApp: true,
      keepsShareButton: true,
    }),
  },
  {
    path: '/about-programmed-advertising',
    name: 'about-programmed-advertising',
    component: fixedDocument(() => import('./texts/programmed-advertising.txt?raw'), {
      title: '程序化广告',
      keepsTitleInApp: true,
      keepsShareButton: true,
    }),
  },
  {
    path: '/withdrawal-instructions',
    name: 'withdrawal-instructions',
    component: fixedDocument(() => import('./texts/withdrawal-instructions.txt?raw'), { title: '提现说明' }),
  },
  {
    path: '/original-agreement',
    name: 'original-agreement',
    component: fixedDocument(() => import('./texts/original-agreement.txt?raw'), { title: '原创声明须知' }),
  },
  {
    path: '/my-self-discipline',
    name: 'self-discipline',
    component: fixedDocument(() => import('./texts/self-discipline.txt?raw'), { title: '自律公约' }),
  },
]
