/*
 * Maps the `/hv-test` addresses to their pages for vue-router. Each component is a dynamic import,
 * so the code of a page loads when its route is first visited. `keepAlive` is plain route meta:
 * the router passes it on and does not act on it itself.
 */
import type { RouteRecordRaw } from 'vue-router'

/**
 * `links.ts` repeats several of these paths as plain strings, so a path must change in both
 * places.
 */
export const inspectionRoutes: RouteRecordRaw[] = [
  { path: '/hv-test', name: 'HvTest', component: () => import('./pages/hv-test.vue'), meta: { keepAlive: true } },
  // "order-detail" is a package; an order is "order-item".
  {
    path: '/hv-test/order-detail',
    name: 'HvTestOrderDetail',
    component: () => import('./pages/order-detail.vue'),
    meta: { keepAlive: true },
  },
  {
    path: '/hv-test/confirm-order',
    name: 'HvTestConfirmOrder',
    // `orderAgain` comes here with an `orderListNo` alone, having left the `schemeKey` in local
    // storage.
    component: () => import('./pages/confirm-order.vue'),
    meta: { keepAlive: true },
  },
  { path: '/hv-test/store-detail', name: 'HvTestStoreDetail', component: () => import('./pages/store-detail.vue') },
  { path: '/hv-test/brand', name: 'HvTestBrand', component: () => import('./pages/brand.vue') },
  {
    path: '/hv-test/vehicle-series',
    name: 'HvTestVehicleSeries',
    component: () => import('./pages/vehicle-series.vue'),
  },
  { path: '/hv-test/order-item', name: 'HvTestOrderItem', component: () => import('./pages/order-item.vue') },
  {
    path: '/hv-test/my-order',
    name: 'HvTestMyOrder',
    component: () => import('./pages/my-order.vue'),
    meta: { keepAlive: true },
  },
  { path: '/hv-test/pay-order', name: 'HvTestPayOrder', component: () => import('./pages/pay-order.vue') },
  { path: '/hv-test/web-view', name: 'HvTestWebView', component: () => import('./pages/web-view.vue') },
]
