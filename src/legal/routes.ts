import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'
import { documentRoutes } from './document-routes'

export const legalRoutes: RouteRecordRaw[] = [
  ...documentRoutes,
  { path: '/desc/start-help', name: 'start-help', component: notBuilt },
  { path: '/desc/start-help-detail', name: 'start-help-detail', component: notBuilt },
  { path: '/aboutmotor', name: 'aboutmotor', component: notBuilt },
  { path: '/aboutmotor-shop', name: 'aboutmotor-shop', component: notBuilt },
  { path: '/about-velorn', name: 'about-velorn', component: notBuilt },
  { path: '/function', name: 'function', component: notBuilt },
  { path: '/function-detail', name: 'function-detail', component: notBuilt },
  { path: '/link-our', name: 'link-our', component: notBuilt },
  { path: '/join-us', name: 'join-us', component: notBuilt },
  { path: '/business', name: 'business', component: notBuilt },
  { path: '/license', name: 'license', component: notBuilt },
  { path: '/join-us-job', name: 'join-us-job', component: notBuilt },
  { path: '/factory-contact', name: 'factory-contact', component: notBuilt },
  { path: '/information-collection-list', name: 'information-collection-list', component: notBuilt },
  { path: '/personal-list-authentication', name: 'personal-list-authentication', component: notBuilt },
  { path: '/collection-checklist', name: 'collection-checklist', component: notBuilt },
  { path: '/collection-checklist-detail', name: 'collection-checklist-detail', component: notBuilt },
  { path: '/collection-checklist-address', name: 'collection-checklist-address', component: notBuilt },
  { path: '/feedback', name: 'feedback', component: notBuilt },
  { path: '/feedback-action', name: 'feedback-action', component: notBuilt },
  { path: '/company-info', name: 'company-info', component: notBuilt },
  { path: '/call-center', name: 'call-center', component: notBuilt, meta: { keepAlive: true } },
  { path: '/call-center/search', name: 'call-center-search', component: notBuilt, meta: { keepAlive: true } },
  { path: '/call-center/question-details', name: 'call-center-question-details', component: notBuilt },
]
