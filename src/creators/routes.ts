/*
 * Maps the paths of the creators' pages, the college and the search to their components. Each
 * component is a function with a dynamic import, so a page's code loads when its route is first
 * visited, not at the start.
 */
import type { RouteRecordRaw } from 'vue-router'

/**
 * Names must be unique in the whole router, since adding a second route of the same name replaces
 * the first. They contain the path's inner slashes, as in `college/college-home`, and are plain
 * strings to the router.
 */
export const creatorsRoutes: RouteRecordRaw[] = [
  { path: '/home-page', name: 'home-page', component: () => import('./pages/home-page.vue') },
  { path: '/college/college-home', name: 'college/college-home', component: () => import('./pages/college-home.vue') },
  {
    path: '/college/college-list/:id',
    name: 'college/college-list',
    // `:id` is required and doesn't appear in the name: whoever navigates by name has to pass
    // `params.id`, or the router can't build the path.
    component: () => import('./pages/college-list.vue'),
  },
  {
    path: '/college/new-college-home',
    name: 'college/new-college-home',
    component: () => import('./pages/new-college-home.vue'),
  },
  { path: '/creative-center', name: 'creative-center', component: () => import('./pages/creative-center.vue') },
  {
    path: '/creative-notice-list',
    name: 'creative-notice-list',
    component: () => import('./pages/creative-notice-list.vue'),
  },
  {
    path: '/creative-notice-detail',
    name: 'creative-notice-detail',
    component: () => import('./pages/creative-notice-detail.vue'),
  },
  {
    path: '/creative-college-list',
    name: 'creative-college-list',
    component: () => import('./pages/creative-college-list.vue'),
  },
  {
    path: '/creative-equity-center',
    name: 'creative-equity-center',
    component: () => import('./pages/creative-equity-center.vue'),
  },
  { path: '/creative-income', name: 'creative-income', component: () => import('./pages/creative-income.vue') },
  { path: '/creative-activity', name: 'creative-activity', component: () => import('./pages/creative-activity.vue') },
  { path: '/creative-help', name: 'creative-help', component: () => import('./pages/creative-help.vue') },
  {
    path: '/creative-article-info',
    name: 'creative-article-info',
    component: () => import('./pages/creative-article-info.vue'),
  },
  {
    path: '/creative-income-rules',
    name: 'creative-income-rules',
    component: () => import('./pages/creative-income-rules.vue'),
  },
  { path: '/search', name: 'search', component: () => import('./pages/search.vue') },
  {
    path: '/create-activity-details',
    name: 'comment-details',
    // Here the name isn't the path without its first slash. Navigation by name needs
    // `comment-details`.
    component: () => import('./pages/create-activity-details.vue'),
  },
]
