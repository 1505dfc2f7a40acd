/*
 * Lists the routes of the used-car pages for the router. Each component is a function with a
 * dynamic import, so a page's code loads when its route is first visited.
 */
import type { RouteRecordRaw } from 'vue-router'

/**
 * Names equal the paths without their parameters, except `dealerSaleUsedCarList`; links by name
 * have to use that spelling. Three routes take an `id`, and a link by name has to supply it.
 */
export const usedRoutes: RouteRecordRaw[] = [
  {
    path: '/dealer-sale-used-car/:id',
    name: 'dealerSaleUsedCarList',
    // A plain import here would put the page into the bundle that holds the routes.
    component: () => import('./pages/dealer-sale-used-car.vue'),
    meta: { title: '在售二手车' },
  },
  { path: '/my-used-car-order', name: 'my-used-car-order', component: () => import('./pages/my-used-car-order.vue') },
  { path: '/used-home', name: 'used-home', component: () => import('./pages/used-home.vue') },
  { path: '/used-list', name: 'used-list', component: () => import('./pages/used-list.vue') },
  { path: '/used-car-detail/:id', name: 'used-car-detail', component: () => import('./pages/used-car-detail.vue') },
  { path: '/used-car-report/:id', name: 'used-car-report', component: () => import('./pages/used-car-report.vue') },
  {
    path: '/used-car-report-detail',
    name: 'used-car-report-detail',
    component: () => import('./pages/used-car-report-detail.vue'),
  },
  {
    path: '/used-car-refund-announcement',
    name: 'used-car-refund-announcement',
    component: () => import('./pages/used-car-refund-announcement.vue'),
  },
  {
    path: '/used-car-inspection-report',
    name: 'used-car-inspection-report',
    component: () => import('./pages/used-car-inspection-report.vue'),
  },
]
