import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from './not-built'
import { tryOnline } from './try-online'

const notFound = () => import('./NotFound.vue')

export const frameRoutes: RouteRecordRaw[] = [
  { path: '/404', name: '404', component: notFound, beforeEnter: tryOnline('') },
  { path: '/login', name: 'login', component: notBuilt },
  { path: '/platform-login', name: 'platform-login', component: notBuilt },
  { path: '/machine-verification', name: 'machine-verification', component: notBuilt },
  { path: '/download', name: 'download', component: notBuilt },
  { path: '/downloadPrise', name: 'downloadPrise', component: notBuilt },
  { path: '/province', name: 'province', component: notBuilt },
  { path: '/city-list/:provinceCode/:provinceName', name: 'city-list', component: notBuilt },
  { path: '/demo-bridge', name: 'demo-bridge', component: notBuilt },
]

export const campaignNotFound: RouteRecordRaw = {
  path: '/404',
  name: '404',
  component: notFound,
  props: { text: '活动可能已失效，请返回上一级或关闭当前页面' },
  beforeEnter: tryOnline('/zt'),
}
