import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const toolsRoutes: RouteRecordRaw[] = [
  { path: '/gas_station/merchant-error', name: 'gas_station/merchant-error', component: notBuilt },
  { path: '/gas_station/refueling-record', name: 'gas_station/refueling-record', component: notBuilt },
  { path: '/gas_station/refueling_detail', name: 'refueling_detail', component: notBuilt },
  { path: '/gas_station/refueling_list', name: 'refueling_list', component: notBuilt },
  { path: '/illegal-inquiry/illegal-list', name: 'illegal-inquiry/illegal-list', component: notBuilt },
  { path: '/my-driving-test-order', name: 'my-driving-test-order', component: notBuilt },
  { path: '/my-order-rent-car/:id', name: 'my-order-rent-car', component: notBuilt },
  { path: '/oil-consumption/calculation-instructions', name: 'calculation-instructions', component: notBuilt },
  { path: '/oil-consumption/refueling-record', name: 'refueling-record', component: notBuilt },
  { path: '/oil-consumption/fuel-consumption-record', name: 'fuel-consumption-record', component: notBuilt },
  { path: '/sos', name: 'sos', component: notBuilt },
  { path: '/Insurance/commercial-insurance', name: 'Insurance/commercial-insurance', component: notBuilt },
  { path: '/license-plate-chart', name: 'license-plate-chart', component: notBuilt },
]
