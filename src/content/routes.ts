/*
 * Maps four content addresses to pages, each loaded by a dynamic import when its route is visited;
 * two of them carry the item's `id` in the path.
 */
import type { RouteRecordRaw } from 'vue-router'

export const contentRoutes: RouteRecordRaw[] = [
  { path: '/posts/:id', name: 'posts', component: () => import('./pages/posts.vue') },
  { path: '/details-article/:id', name: 'details-article', component: () => import('./pages/details-article.vue') },
  {
    path: '/growth-news-detail',
    name: 'growth-news-detail',
    component: () => import('./pages/growth-news-detail.vue'),
  },
  { path: '/preview-article', name: 'preview-article', component: () => import('./pages/preview-article.vue') },
]
