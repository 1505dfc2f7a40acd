/*
 * Declares the routes of the campaign pages, each importing its component on demand, so a page's
 * code loads when it is visited.
 */
import type { RouteRecordRaw } from 'vue-router'

export const activitiesRoutes: RouteRecordRaw[] = [
  {
    path: '/riding-part-publish',
    name: 'riding-part-publish',
    component: () => import('./pages/riding-part-publish.vue'),
  },
  { path: '/vote-page/:id', name: 'vote-page', component: () => import('./pages/vote-page.vue') },
  { path: '/vote-result/:id', name: 'vote-result', component: () => import('./pages/vote-result.vue') },
]
