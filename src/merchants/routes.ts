/*
 * Lists the merchants' routes for vue-router. Pages are loaded by a dynamic import, while two of
 * the agreements are raw texts that `fixedDocument` turns into components. Each name repeats the
 * last part of its path, except `BusinessLicense`, so navigation by name has to use that spelling.
 */
import type { RouteRecordRaw } from 'vue-router'
import { fixedDocument } from '@/legal/fixed-document'

export const merchantsRoutes: RouteRecordRaw[] = [
  {
    path: '/business-cooperation',
    name: 'business-cooperation',
    // The import stands in a function so that the page is fetched when its route is first opened.
    // Called directly, it would start loading along with this list.
    component: () => import('./pages/business-cooperation.vue'),
  },
  {
    path: '/my/protocol/service-agreement',
    name: 'service-agreement',
    component: fixedDocument(() => import('./texts/service-agreement.txt?raw'), {
      title: 'Velorn直通车服务协议',
      canHideTitle: true,
    }),
  },
  {
    path: '/my/protocol/rental-car',
    name: 'rental-car',
    component: fixedDocument(() => import('./texts/rental-car.txt?raw'), { title: '租车业务服务协议' }),
  },
  {
    path: '/business-cooperation-contact',
    name: 'business-cooperation-contact',
    // The path begins like `/business-cooperation`, but the router matches whole paths, so the
    // order of the two doesn't matter.
    component: () => import('./pages/business-cooperation-contact.vue'),
  },
  { path: '/shop-search', name: 'shop-search', component: () => import('./pages/shop-search.vue') },
  { path: '/my/protocol/penalty-rules', name: 'penalty-rules', component: () => import('./pages/penalty-rules.vue') },
  {
    path: '/high-quality-used-car',
    name: 'high-quality-used-car',
    component: () => import('./pages/high-quality-used-car.vue'),
  },
  { path: '/merchant-settled', name: 'merchant-settled', component: () => import('./pages/merchant-settled.vue') },
  {
    path: '/driving-school-settled-success',
    name: 'driving-school-settled-success',
    component: () => import('./pages/driving-school-settled-success.vue'),
  },
  {
    path: '/business-description',
    name: 'business-description',
    component: () => import('./pages/business-description.vue'),
  },
  {
    path: '/configuration-process',
    name: 'configuration-process',
    component: () => import('./pages/configuration-process.vue'),
  },
  { path: '/business-error', name: 'business-error', component: () => import('./pages/business-error.vue') },
  {
    path: '/motorcycle-settled',
    name: 'motorcycle-settled',
    component: () => import('./pages/motorcycle-settled.vue'),
  },
  { path: '/business-license', name: 'BusinessLicense', component: () => import('./pages/business-license.vue') },
]
