import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const creatorsRoutes: RouteRecordRaw[] = [
  { path: '/home-page', name: 'home-page', component: notBuilt },
  { path: '/college/college-home', name: 'college/college-home', component: notBuilt },
  { path: '/college/college-list/:id', name: 'college/college-list', component: notBuilt },
  { path: '/college/new-college-home', name: 'college/new-college-home', component: notBuilt },
  { path: '/creative-center', name: 'creative-center', component: notBuilt },
  { path: '/creative-notice-list', name: 'creative-notice-list', component: notBuilt },
  { path: '/creative-notice-detail', name: 'creative-notice-detail', component: notBuilt },
  { path: '/creative-college-list', name: 'creative-college-list', component: notBuilt },
  { path: '/creative-equity-center', name: 'creative-equity-center', component: notBuilt },
  { path: '/creative-income', name: 'creative-income', component: notBuilt },
  { path: '/creative-activity', name: 'creative-activity', component: notBuilt },
  { path: '/creative-help', name: 'creative-help', component: notBuilt },
  { path: '/creative-article-info', name: 'creative-article-info', component: notBuilt },
  { path: '/creative-income-rules', name: 'creative-income-rules', component: notBuilt },
  { path: '/search', name: 'search', component: notBuilt },
  { path: '/create-activity-details', name: 'comment-details', component: notBuilt },
]
