import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const merchantsRoutes: RouteRecordRaw[] = [
  { path: '/business-cooperation', name: 'business-cooperation', component: notBuilt },
  { path: '/my/protocol/service-agreement', name: 'service-agreement', component: notBuilt },
  { path: '/my/protocol/rental-car', name: 'rental-car', component: notBuilt },
  { path: '/business-cooperation-contact', name: 'business-cooperation-contact', component: notBuilt },
  { path: '/shop-search', name: 'shop-search', component: notBuilt },
  { path: '/my/protocol/penalty-rules', name: 'penalty-rules', component: notBuilt },
  { path: '/high-quality-used-car', name: 'high-quality-used-car', component: notBuilt },
  { path: '/merchant-settled', name: 'merchant-settled', component: notBuilt },
  { path: '/driving-school-settled-success', name: 'driving-school-settled-success', component: notBuilt },
  { path: '/business-description', name: 'business-description', component: notBuilt },
  { path: '/configuration-process', name: 'configuration-process', component: notBuilt },
  { path: '/business-error', name: 'business-error', component: notBuilt },
  { path: '/motorcycle-settled', name: 'motorcycle-settled', component: notBuilt },
  { path: '/business-license', name: 'BusinessLicense', component: notBuilt },
]
