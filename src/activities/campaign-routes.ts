/*
 * Maps the addresses of the campaign pages to their components. Each component is a dynamic
 * import, so a page's code is fetched when its route is first opened, not with the entry. The root
 * and one dated address lead to the same list page and are the two that carry `keepAlive`. The
 * router merely hands `meta` on; the flag works through whatever renders the pages.
 */
import type { RouteRecordRaw } from 'vue-router'

/** Pages of the campaign entry; their addresses stand under "/zt". */
export const campaignRoutes: RouteRecordRaw[] = [
  {
    path: '/',
    name: 'home',
    // The same page as under `defining-templates-list`. A change to that component shows at both
    // addresses.
    component: () => import('./pages/defining-templates-list.vue'),
    meta: { keepAlive: true },
  },
  { path: '/9/subject-news', name: 'subject-news', component: () => import('./pages/subject-news.vue') },
  {
    path: '/2018/12/defining-templates',
    name: 'defining-templates',
    component: () => import('./pages/defining-templates.vue'),
  },
  {
    path: '/2018/12/defining-templates-price',
    name: 'defining-templates-price',
    // This path begins with the whole path of the route before it. Both still match correctly,
    // because vue-router compares the full path and not a prefix.
    component: () => import('./pages/defining-templates-price.vue'),
  },
  { path: '/simple-activity', name: 'simple-activity', component: () => import('./pages/simple-activity.vue') },
  {
    path: '/2020/5/defining-templates-list',
    name: 'defining-templates-list',
    // The second route to this page needs a name of its own: vue-router drops an earlier route
    // when another is added under its name.
    component: () => import('./pages/defining-templates-list.vue'),
    meta: { keepAlive: true },
  },
  { path: '/2021/5/7/big-clientele', name: 'BigClientele5', component: () => import('./pages/big-clientele.vue') },
  {
    path: '/2021/5/7/online-sweepstakes',
    name: 'online-sweepstakes5',
    // The name ends in 5 but the path doesn't, so navigation by name can't be derived from the
    // address.
    component: () => import('./pages/online-sweepstakes.vue'),
  },
  {
    path: '/2022/4/1/subject-template-new',
    name: 'subject-template-new',
    component: () => import('./pages/subject-template-new.vue'),
  },
  {
    path: '/2022/4/27/main-venue-template',
    name: 'MainVenueTemplate',
    component: () => import('./pages/main-venue-template.vue'),
  },
  { path: '/2022/7/once-vote-page', name: 'onceVotePage', component: () => import('./pages/once-vote-page.vue') },
  { path: '/2022/7/once-vote-result', name: 'onceVoteResult', component: () => import('./pages/once-vote-result.vue') },
  {
    path: '/2022/9/security-activity-explain',
    name: 'securityActivityExplain',
    component: () => import('./pages/security-activity-explain.vue'),
  },
  {
    path: '/2022/9/security-activity-subject',
    name: 'securityActivitySubject',
    component: () => import('./pages/security-activity-subject.vue'),
  },
  {
    path: '/2022/9/security-activity-subject-error',
    name: 'securityActivitySubjectError',
    component: () => import('./pages/security-activity-subject-error.vue'),
  },
  {
    path: '/2022/9/security-activity-luck-draw',
    name: 'securityActivityLuckDraw',
    component: () => import('./pages/security-activity-luck-draw.vue'),
  },
  {
    path: '/2023/10/main-venue-template',
    name: 'UgcMainVenueTemplate',
    // The path ends like that of `MainVenueTemplate`; only the date in front keeps the two pages
    // apart.
    component: () => import('./pages/ugc-main-venue-template.vue'),
  },
  {
    path: '/2023/12/brand-activity-list',
    name: 'brand-activity-list',
    component: () => import('./pages/brand-activity-list.vue'),
  },
  {
    path: '/2024/4/ugc-activity-template',
    name: 'ugc-activity-template',
    component: () => import('./pages/ugc-activity-template.vue'),
  },
  {
    path: '/2024/4/ugc-activity-share',
    name: 'ugc-activity-share',
    component: () => import('./pages/ugc-activity-share.vue'),
  },
  { path: '/2024/4/ugc-voting-list', name: 'ugc-voting-list', component: () => import('./pages/ugc-voting-list.vue') },
]
