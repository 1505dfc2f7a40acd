import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const activitiesRoutes: RouteRecordRaw[] = [
  { path: '/riding-part-publish', name: 'riding-part-publish', component: notBuilt },
  { path: '/vote-page/:id', name: 'vote-page', component: notBuilt },
  { path: '/vote-result/:id', name: 'vote-result', component: notBuilt },
]
