import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const usedRoutes: RouteRecordRaw[] = [
  {
    path: '/dealer-sale-used-car/:id',
    name: 'dealerSaleUsedCarList',
    component: notBuilt,
    meta: { title: '在售二手车' },
  },
  { path: '/my-used-car-order', name: 'my-used-car-order', component: notBuilt },
  { path: '/used-home', name: 'used-home', component: notBuilt },
  { path: '/used-list', name: 'used-list', component: notBuilt },
  { path: '/used-car-detail/:id', name: 'used-car-detail', component: notBuilt },
  { path: '/used-car-report/:id', name: 'used-car-report', component: notBuilt },
  { path: '/used-car-report-detail', name: 'used-car-report-detail', component: notBuilt },
  { path: '/used-car-refund-announcement', name: 'used-car-refund-announcement', component: notBuilt },
  { path: '/used-car-inspection-report', name: 'used-car-inspection-report', component: notBuilt },
]
