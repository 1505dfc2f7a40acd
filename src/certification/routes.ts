import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const certificationRoutes: RouteRecordRaw[] = [
  { path: '/approve-mycar', name: 'approve-mycar', component: notBuilt },
  { path: '/approve-jurisdiction', name: 'approve-jurisdiction', component: notBuilt },
  { path: '/approve-owner', name: 'approve-owner', component: notBuilt },
  { path: '/approve-add-car', name: 'approve-add-car', component: notBuilt },
  { path: '/zorbel-certification', name: 'zorbel-certification', component: notBuilt },
  { path: '/submit-certification', name: 'submit-certification', component: notBuilt },
  { path: '/merchant', name: 'merchant', component: notBuilt },
  { path: '/certification/certification-list', name: 'certification-list', component: notBuilt },
  { path: '/authentication-certification', name: 'authentication-certification', component: notBuilt },
  { path: '/vocational-certification-description', name: 'vocational-certification-description', component: notBuilt },
]
