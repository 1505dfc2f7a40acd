/*
 * Maps the addresses of the tools to their views. Pages are dynamic imports, which vue-router
 * loads when their route is visited, while three explanatory texts go through `fixedDocument` with
 * a loader for the raw text in place of a Vue page.
 */
import type { RouteRecordRaw } from 'vue-router'
import { fixedDocument } from '@/legal/fixed-document'

/**
 * Names must be unique, since vue-router lets a later route replace an earlier one of the same
 * name. That matters for `refueling-record`, which names the oil-consumption text, while the gas
 * station's page has its path prefix in its name.
 */
export const toolsRoutes: RouteRecordRaw[] = [
  {
    path: '/gas_station/merchant-error',
    name: 'gas_station/merchant-error',
    component: () => import('./pages/merchant-error.vue'),
  },
  {
    path: '/gas_station/refueling-record',
    name: 'gas_station/refueling-record',
    component: () => import('./pages/refueling-record.vue'),
  },
  {
    path: '/gas_station/refueling_detail',
    name: 'refueling_detail',
    component: () => import('./pages/refueling_detail.vue'),
  },
  {
    path: '/gas_station/refueling_list',
    name: 'refueling_list',
    component: () => import('./pages/refueling_list.vue'),
  },
  {
    path: '/illegal-inquiry/illegal-list',
    name: 'illegal-inquiry/illegal-list',
    component: () => import('./pages/illegal-list.vue'),
  },
  {
    path: '/my-driving-test-order',
    name: 'my-driving-test-order',
    component: () => import('./pages/my-driving-test-order.vue'),
  },
  {
    path: '/my-order-rent-car/:id?',
    name: 'my-order-rent-car',
    // The `?` in the path makes `id` optional: `/my-order-rent-car` and `/my-order-rent-car/7`
    // both lead here, so the page can't count on an id.
    component: () => import('./pages/my-order-rent-car.vue'),
  },
  {
    path: '/oil-consumption/calculation-instructions',
    name: 'calculation-instructions',
    component: fixedDocument(() => import('./texts/calculation-instructions.txt?raw'), {
      title: '计算说明',
      keepsShareButton: true,
    }),
  },
  {
    path: '/oil-consumption/refueling-record',
    name: 'refueling-record',
    component: fixedDocument(() => import('./texts/refueling-record.txt?raw'), {
      title: '油耗记录使用提示',
      keepsShareButton: true,
    }),
  },
  {
    path: '/oil-consumption/fuel-consumption-record',
    name: 'fuel-consumption-record',
    component: fixedDocument(() => import('./texts/fuel-consumption-record.txt?raw'), {
      title: '本次油耗计算说明',
      keepsShareButton: true,
    }),
  },
  { path: '/sos', name: 'sos', component: () => import('./pages/sos.vue') },
  {
    path: '/Insurance/commercial-insurance',
    name: 'Insurance/commercial-insurance',
    // vue-router ignores case in paths by default, but a lookup by name needs the capital "I".
    component: () => import('./pages/commercial-insurance.vue'),
  },
  {
    path: '/license-plate-chart',
    name: 'license-plate-chart',
    component: () => import('./pages/license-plate-chart.vue'),
  },
]
