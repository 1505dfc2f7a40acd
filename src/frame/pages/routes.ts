/*
 * Route records whose pages are imported when they are first visited, so none of them weighs on
 * the start. Guards run before some of them and may send the browser to another address instead of
 * showing the page.
 */
import type { RouteRecordRaw } from 'vue-router'
import { leadLinkedIphoneOn } from './linked-iphone'
import { tryOnline } from './try-online'

const notFound = () => import('./NotFound.vue')

export const frameRoutes: RouteRecordRaw[] = [
  { path: '/404', name: '404', component: notFound, beforeEnter: tryOnline('') },
  { path: '/login', name: 'login', component: () => import('./login.vue') },
  { path: '/platform-login', name: 'platform-login', component: () => import('./platform-login.vue') },
  {
    path: '/machine-verification',
    name: 'machine-verification',
    component: () => import('./machine-verification.vue'),
  },
  { path: '/download', name: 'download', component: () => import('./download.vue'), beforeEnter: leadLinkedIphoneOn },
  // Where WeChat's login returns to. The account itself is made in the app.
  { path: '/bind-account', redirect: '/download' },
  { path: '/downloadPrise', name: 'downloadPrise', component: () => import('./downloadPrise.vue') },
  { path: '/province', name: 'province', component: () => import('./province.vue') },
  { path: '/city-list/:provinceCode/:provinceName', name: 'city-list', component: () => import('./city-list.vue') },
  { path: '/demo-bridge', name: 'demo-bridge', component: () => import('./demo-bridge.vue') },
]

/**
 * Has the same path and name as the record in `frameRoutes`, and a router keeps one record for
 * each name. With '/zt', an unknown `/a?b=1` is tried at the web origin plus
 * `/zt/a?b=1&mode=online`.
 */
export const campaignNotFound: RouteRecordRaw = {
  path: '/404',
  name: '404',
  component: notFound,
  props: { text: '活动可能已失效，请返回上一级或关闭当前页面' },
  beforeEnter: tryOnline('/zt'),
}
