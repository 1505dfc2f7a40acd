import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const contentRoutes: RouteRecordRaw[] = [
  { path: '/posts/:id', name: 'posts', component: () => import('./pages/posts.vue') },
  { path: '/details-article/:id', name: 'details-article', component: notBuilt },
  { path: '/growth-news-detail', name: 'growth-news-detail', component: notBuilt },
  { path: '/preview-article', name: 'preview-article', component: notBuilt },
]
