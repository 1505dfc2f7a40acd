import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

const mallDetail = () => import('./pages/mall-detail.vue')

export const mallRoutes: RouteRecordRaw[] = [
  { path: '/wx-contact', name: 'wx-contact', component: notBuilt },
  { path: '/energy/energy-shoping/:id', name: 'energy/energy-shoping', component: notBuilt },
  { path: '/about-order', name: 'about-order', component: notBuilt },
  { path: '/service-center', name: 'service-center', component: notBuilt },
  { path: '/mall-contact', name: 'mall-contact', component: notBuilt },
  { path: '/goods-detail/:id', name: 'goods-detail', component: notBuilt },
  { path: '/mall/detail', name: '/mall/detail', component: mallDetail, props: { mode: 'taobao' } },
  { path: '/mall/car-detail', name: '/mall/car-detail', component: () => import('./pages/car-detail.vue') },
  { path: '/mall/car-list', name: '/mall/car-list', component: () => import('./pages/car-list.vue') },
  { path: '/mall/jdDetail', name: '/mall/jdDetail', component: mallDetail, props: { mode: 'jd' } },
  { path: '/mall/zyDetail', name: '/mall/zyDetail', component: mallDetail, props: { mode: 'own' } },
  { path: '/mall/shop-active', name: '/mall/shop-active', component: notBuilt },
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
  { path: '/mall/seconds-kill', name: '/mall/seconds-kill', component: notBuilt },
  { path: '/mall/shop-coupon-activity', name: '/mall/shop-coupon-activity', component: notBuilt },
  { path: '/mall/goods-comment-rule', name: '/mall/goods-comment-rule', component: notBuilt },
  { path: '/t-mall-empower', name: '/t-mall-empower', component: notBuilt },
  { path: '/after-sales-instructions', name: 'after-sales-instructions', component: notBuilt },
  { path: '/playlet-pay', name: 'playlet-pay', component: notBuilt },
  { path: '/special-energy-shop', name: 'special-energy-shop', component: notBuilt },
]
