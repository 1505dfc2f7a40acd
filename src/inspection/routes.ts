import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const inspectionRoutes: RouteRecordRaw[] = [
  { path: '/hv-test', name: 'HvTest', component: notBuilt, meta: { keepAlive: true } },
  { path: '/hv-test/order-detail', name: 'HvTestOrderDetail', component: notBuilt, meta: { keepAlive: true } },
  { path: '/hv-test/confirm-order', name: 'HvTestConfirmOrder', component: notBuilt, meta: { keepAlive: true } },
  { path: '/hv-test/store-detail', name: 'HvTestStoreDetail', component: notBuilt },
  { path: '/hv-test/brand', name: 'HvTestBrand', component: notBuilt },
  { path: '/hv-test/vehicle-series', name: 'HvTestVehicleSeries', component: notBuilt },
  { path: '/hv-test/order-item', name: 'HvTestOrderItem', component: notBuilt },
  { path: '/hv-test/my-order', name: 'HvTestMyOrder', component: notBuilt, meta: { keepAlive: true } },
  { path: '/hv-test/pay-order', name: 'HvTestPayOrder', component: notBuilt },
  { path: '/hv-test/web-view', name: 'HvTestWebView', component: notBuilt },
]
