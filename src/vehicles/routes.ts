import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const vehiclesRoutes: RouteRecordRaw[] = [
  { path: '/home', name: 'home', component: () => import('./pages/home.vue'), meta: { keepAlive: true } },
  { path: '/screen-car', name: 'screen-car', component: () => import('./pages/screen-car.vue') },
  { path: '/vehicle-information', name: 'vehicle-information', component: notBuilt },
  { path: '/newcar-list', name: 'newcar-list', component: () => import('./pages/newcar-list.vue') },
  { path: '/brand-detail', name: 'brand-detail', component: () => import('./pages/brand-detail.vue') },
  { path: '/brand-story/:id', name: 'brand-story', component: () => import('./pages/brand-story.vue') },
  { path: '/model-story/:id', name: 'model-story', component: notBuilt },
  { path: '/vehicle-details/:id', name: 'vehicle-details', component: notBuilt },
  { path: '/model-img/:id', name: 'model-img', component: notBuilt },
  { path: '/compare-car', name: 'compare-car', component: notBuilt },
  { path: '/model-details', name: 'model-details', component: notBuilt },
  { path: '/promotion/offer-details', name: 'promotion/offer-details', component: notBuilt },
  { path: '/brand-authorization', name: 'brand-authorization', component: () => import('./pages/brand-authorization.vue') },
  { path: '/activity-detail', name: 'activity-detail', component: notBuilt },
  { path: '/horsepower-echart', name: 'horsepower-echart', component: notBuilt },
]
