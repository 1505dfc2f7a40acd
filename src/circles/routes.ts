/*
 * Maps the addresses of the circle, topic and route pages to what they show. A route gets either a
 * Vue page or a document component that `fixedDocument` makes from a loader and its titles. The
 * loaders are dynamic imports, so a page or text is fetched when it is needed and not with this
 * table. Document texts come from a rules module, or from a text file that `?raw` imports as a
 * string.
 */
import type { RouteRecordRaw } from 'vue-router'
import { fixedDocument } from '@/legal/fixed-document'

/**
 * Names must stay unique, because vue-router drops an earlier route when another with the same
 * name is added. Here a name is the path without its leading slash and its `:id`.
 */
export const circlesRoutes: RouteRecordRaw[] = [
  { path: '/energy/circle-energy', name: 'energy/circle-energy', component: () => import('./pages/circle-energy.vue') },
  {
    path: '/city-task-rules',
    name: 'city-task-rules',
    component: fixedDocument(() => import('./rules/city-officer-rules'), {
      title: '城市官任务规则',
      documentTitle: '',
      keepsShareButton: true,
    }),
  },
  { path: '/circle-preview/:id', name: 'circle-preview', component: () => import('./pages/circle-preview.vue') },
  { path: '/leader-explain', name: 'leader-explain', component: () => import('./pages/leader-explain.vue') },
  { path: '/leader-apply', name: 'leader-apply', component: () => import('./pages/leader-apply.vue') },
  { path: '/circle-guide/:id', name: 'circle-guide', component: () => import('./pages/circle-guide.vue') },
  {
    path: '/club-circle-explain',
    name: 'club-circle-explain',
    // A page of its own, while the similarly named `/circle-explain` below is a fixed document.
    component: () => import('./pages/club-circle-explain.vue'),
  },
  {
    path: '/circle-explain',
    name: 'circle-explain',
    component: fixedDocument(() => import('./texts/activity-rewards.txt?raw'), {
      title: '奖励说明',
      documentTitle: '',
    }),
  },
  {
    path: '/circle-monthly-active',
    name: 'circle-monthly-active',
    component: () => import('./pages/circle-monthly-active.vue'),
  },
  {
    path: '/circle-city-rules',
    name: 'circle-city-rules',
    component: fixedDocument(() => import('./rules/exploration-rules'), {
      title: '月度探索任务规则',
      documentTitle: '',
      keepsShareButton: true,
    }),
  },
  {
    path: '/circle-commentor-rules',
    name: 'circle-commentor-rules',
    component: fixedDocument(() => import('./texts/comment-task-rules.txt?raw'), {
      title: '点评任务规则',
      documentTitle: '',
      keepsShareButton: true,
    }),
  },
  { path: '/topic/:id', name: 'topic', component: () => import('./pages/topic.vue') },
  { path: '/topic-homepage', name: 'topic-homepage', component: () => import('./pages/topic-homepage.vue') },
  { path: '/route/:id', name: 'route', component: () => import('./pages/route.vue') },
  { path: '/routeshare/:id', name: 'routeshare', component: () => import('./pages/routeshare.vue') },
  { path: '/circle-article/:id', name: 'circle-article', component: () => import('./pages/circle-article.vue') },
]
