import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const circlesRoutes: RouteRecordRaw[] = [
  { path: '/energy/circle-energy', name: 'energy/circle-energy', component: notBuilt },
  { path: '/city-task-rules', name: 'city-task-rules', component: notBuilt },
  { path: '/circle-preview/:id', name: 'circle-preview', component: notBuilt },
  { path: '/leader-explain', name: 'leader-explain', component: notBuilt },
  { path: '/leader-apply', name: 'leader-apply', component: notBuilt },
  { path: '/circle-guide/:id', name: 'circle-guide', component: notBuilt },
  { path: '/club-circle-explain', name: 'club-circle-explain', component: notBuilt },
  { path: '/circle-explain', name: 'circle-explain', component: notBuilt },
  { path: '/circle-monthly-active', name: 'circle-monthly-active', component: notBuilt },
  { path: '/circle-city-rules', name: 'circle-city-rules', component: notBuilt },
  { path: '/circle-commentor-rules', name: 'circle-commentor-rules', component: notBuilt },
  { path: '/topic/:id', name: 'topic', component: notBuilt },
  { path: '/topic-homepage', name: 'topic-homepage', component: notBuilt },
  { path: '/route/:id', name: 'route', component: notBuilt },
  { path: '/routeshare/:id', name: 'routeshare', component: notBuilt },
  { path: '/circle-article/:id', name: 'circle-article', component: () => import('./pages/circle-article.vue') },
]
