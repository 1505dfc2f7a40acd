/*
 * Maps the addresses of the energy, gift, check-in and lottery pages to their components. Pages
 * are given as import functions, so Vue Router fetches the code of a page when it is first
 * visited. The rules of the lottery are the exception in form: a plain text that `fixedDocument`
 * turns into a page.
 */
import type { RouteRecordRaw } from 'vue-router'
import { fixedDocument } from '@/legal/fixed-document'

/**
 * Paths and names are matched literally, so a change to either must be made in the links that use
 * it too. Some names begin with a slash and others don't.
 */
export const energyRoutes: RouteRecordRaw[] = [
  {
    path: '/energy/energy-explain',
    name: 'energy/energy-explain',
    component: () => import('./pages/energy-explain.vue'),
  },
  { path: '/energy/energy-record', name: 'energy/energy-record', component: () => import('./pages/energy-record.vue') },
  { path: '/gift/gift-rank/:id', name: 'gift/gift-rank', component: () => import('./pages/gift-rank.vue') },
  { path: '/checkin-ranking', name: 'checkin-ranking', component: () => import('./pages/checkin-ranking.vue') },
  {
    path: '/energy/enegy-detailed',
    name: 'energy/enegy-detailed',
    component: () => import('./pages/enegy-detailed.vue'),
  },
  { path: '/recharge', name: 'recharge', component: () => import('./pages/recharge.vue') },
  { path: '/energy/grid-lottery', name: 'energy-grid-lottery', component: () => import('./pages/grid-lottery.vue') },
  { path: '/energy/grid-rules', name: 'energy-grid-rules', component: () => import('./pages/grid-rules.vue') },
  {
    path: '/energy/grid-prize-list',
    name: 'energy-grid-prize-list',
    component: () => import('./pages/grid-prize-list.vue'),
  },
  { path: '/energy-lottery', name: '/energy-lottery', component: () => import('./pages/energy-lottery.vue') },
  {
    path: '/energy-lottery-list',
    name: '/energy-lottery-list',
    component: () => import('./pages/energy-lottery-list.vue'),
  },
  {
    path: '/energy-lottery-rules',
    name: 'energy-lottery-rules',
    component: fixedDocument(() => import('./texts/lottery-rules.txt?raw'), { title: '活动规则' }),
  },
  {
    path: '/energy-lottery-user',
    name: 'energy-lottery-user',
    // The period comes in the query as `snatchId`, not in the path. `openParticipants` holds back
    // the link for periods 8 and 10; the route itself makes no such check.
    component: () => import('./pages/energy-lottery-user.vue'),
  },
  {
    path: '/energy-lottery-jdlist',
    name: 'energy-lottery-jdlist',
    component: () => import('./pages/energy-lottery-jdlist.vue'),
  },
  {
    path: '/energy-lottery-invite',
    name: 'energy-lottery-invite',
    component: () => import('./pages/energy-lottery-invite.vue'),
  },
  {
    path: '/energy-lottery-invite-record',
    name: 'energy-lottery-invite-record',
    // Reached through `openInvitation`, which also passes the period as `snatchId` in the query.
    component: () => import('./pages/energy-lottery-invite-record.vue'),
  },
]
