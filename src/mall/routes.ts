/*
 * Maps the mall's addresses to its pages for vue-router. Pages are given as import functions, so a
 * page's code is requested when its route is first opened. Three detail addresses share one page
 * and differ only in the `mode` they pass to it.
 */
import type { RouteRecordRaw } from 'vue-router'

/**
 * Kept as one constant because the taobao, jd and own routes all show this page. Moving between
 * them can reuse the mounted component and change only its `mode` prop, so the page can't count on
 * a fresh setup. `detailAddress` in the goods sources builds links from these three paths, which
 * have to change together with them.
 */
const mallDetail = () => import('./pages/mall-detail.vue')

/**
 * Some names repeat the whole path with its leading slash, others are bare words such as
 * "about-order". Navigation by name needs the exact form, and a second route with the same name
 * would replace the first.
 */
export const mallRoutes: RouteRecordRaw[] = [
  { path: '/wx-contact', name: 'wx-contact', component: () => import('./pages/wx-contact.vue') },
  {
    path: '/energy/energy-shoping/:id',
    name: 'energy/energy-shoping',
    // `:id` takes one segment that isn't empty: "/energy/energy-shoping/7" gives the param "7" as
    // text, while the address without an id doesn't match. No `props` are set, so the id is found
    // in the route's params.
    component: () => import('./pages/energy-shoping.vue'),
  },
  { path: '/about-order', name: 'about-order', component: () => import('./pages/about-order.vue') },
  { path: '/service-center', name: 'service-center', component: () => import('./pages/service-center.vue') },
  { path: '/mall-contact', name: 'mall-contact', component: () => import('./pages/mall-contact.vue') },
  { path: '/goods-detail/:id', name: 'goods-detail', component: () => import('./pages/goods-detail.vue') },
  { path: '/mall/detail', name: '/mall/detail', component: mallDetail, props: { mode: 'taobao' } },
  { path: '/mall/car-detail', name: '/mall/car-detail', component: () => import('./pages/car-detail.vue') },
  { path: '/mall/car-list', name: '/mall/car-list', component: () => import('./pages/car-list.vue') },
  { path: '/mall/jdDetail', name: '/mall/jdDetail', component: mallDetail, props: { mode: 'jd' } },
  { path: '/mall/zyDetail', name: '/mall/zyDetail', component: mallDetail, props: { mode: 'own' } },
  { path: '/mall/shop-active', name: '/mall/shop-active', component: () => import('./pages/shop-active.vue') },
  {
    path: '/mall/good-thing-recommend',
    name: '/mall/good-thing-recommend',
    component: () => import('./pages/good-thing-recommend.vue'),
  },
  {
    path: '/mall/supply-shop-active',
    name: '/mall/supply-shop-active',
    component: () => import('./pages/supply-shop-active.vue'),
  },
  {
    path: '/mall/shop-information',
    name: '/mall/shop-information',
    component: () => import('./pages/shop-information.vue'),
  },
  { path: '/mall/shop-brand', name: '/mall/shop-brand', component: () => import('./pages/shop-brand.vue') },
  {
    path: '/mall/zorbel-proprietary',
    name: '/mall/zorbel-proprietary',
    component: () => import('./pages/zorbel-proprietary.vue'),
  },
  { path: '/mall/seconds-kill', name: '/mall/seconds-kill', component: () => import('./pages/seconds-kill.vue') },
  {
    path: '/mall/shop-coupon-activity',
    name: '/mall/shop-coupon-activity',
    component: () => import('./pages/shop-coupon-activity.vue'),
  },
  {
    path: '/mall/goods-comment-rule',
    name: '/mall/goods-comment-rule',
    component: () => import('./pages/goods-comment-rule.vue'),
  },
  { path: '/t-mall-empower', name: '/t-mall-empower', component: () => import('./pages/t-mall-empower.vue') },
  {
    path: '/after-sales-instructions',
    name: 'after-sales-instructions',
    component: () => import('./pages/after-sales-instructions.vue'),
  },
  { path: '/playlet-pay', name: 'playlet-pay', component: () => import('./pages/playlet-pay.vue') },
  {
    path: '/special-energy-shop',
    name: 'special-energy-shop',
    component: () => import('./pages/special-energy-shop.vue'),
  },
]
