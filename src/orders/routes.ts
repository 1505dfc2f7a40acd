import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const ordersRoutes: RouteRecordRaw[] = [
  { path: '/my-address', name: 'my-address', component: notBuilt },
  { path: '/my-order', name: 'my-order', component: notBuilt },
  { path: '/my-order-list', name: 'my-order-list', component: notBuilt },
  { path: '/search-order', name: 'search-order', component: notBuilt },
  { path: '/search-order-list', name: 'search-order-list', component: notBuilt },
  { path: '/newaddress', name: 'newaddress', component: notBuilt },
  { path: '/confirm-order', name: 'confirm-order', component: notBuilt },
  { path: '/one-price-order-detail/:id', name: 'one-price-order-detail', component: notBuilt },
  { path: '/car-order-detail/:id', name: 'car-order-detail', component: notBuilt },
  { path: '/order-detail/:id', name: 'order-detail', component: notBuilt },
  { path: '/cash-order-detail/:id', name: 'cash-order-detail', component: notBuilt },
  { path: '/cash-back', name: 'cash-back', component: notBuilt },
  { path: '/pay-success', name: 'pay-success', component: notBuilt },
  { path: '/cash-confirm-order', name: 'cash-confirm-order', component: notBuilt },
]
