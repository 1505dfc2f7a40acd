import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const ordersRoutes: RouteRecordRaw[] = [
  { path: '/my-address', name: 'my-address', component: () => import('./pages/my-address.vue') },
  { path: '/my-order', name: 'my-order', component: notBuilt },
  { path: '/my-order-list', name: 'my-order-list', component: notBuilt },
  { path: '/search-order', name: 'search-order', component: () => import('./pages/search-order.vue') },
  { path: '/search-order-list', name: 'search-order-list', component: () => import('./pages/search-order-list.vue') },
  { path: '/newaddress', name: 'newaddress', component: () => import('./pages/newaddress.vue') },
  { path: '/confirm-order', name: 'confirm-order', component: () => import('./pages/confirm-order.vue') },
  { path: '/one-price-order-detail/:id', name: 'one-price-order-detail', component: notBuilt },
  { path: '/car-order-detail/:id', name: 'car-order-detail', component: notBuilt },
  { path: '/order-detail/:id', name: 'order-detail', component: () => import('./pages/order-detail.vue') },
  { path: '/cash-order-detail/:id', name: 'cash-order-detail', component: notBuilt },
  { path: '/cash-back', name: 'cash-back', component: notBuilt },
  { path: '/pay-success', name: 'pay-success', component: notBuilt },
  { path: '/cash-confirm-order', name: 'cash-confirm-order', component: notBuilt },
]
