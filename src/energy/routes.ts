import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const energyRoutes: RouteRecordRaw[] = [
  { path: '/energy/energy-explain', name: 'energy/energy-explain', component: notBuilt },
  { path: '/energy/energy-record', name: 'energy/energy-record', component: notBuilt },
  { path: '/gift/gift-rank/:id', name: 'gift/gift-rank', component: notBuilt },
  { path: '/checkin-ranking', name: 'checkin-ranking', component: notBuilt },
  { path: '/energy/enegy-detailed', name: 'energy/enegy-detailed', component: notBuilt },
  { path: '/recharge', name: 'recharge', component: notBuilt },
  { path: '/energy/grid-lottery', name: 'energy-grid-lottery', component: notBuilt },
  { path: '/energy/grid-rules', name: 'energy-grid-rules', component: notBuilt },
  { path: '/energy/grid-prize-list', name: 'energy-grid-prize-list', component: notBuilt },
  { path: '/energy-lottery', name: '/energy-lottery', component: notBuilt },
  { path: '/energy-lottery-list', name: '/energy-lottery-list', component: notBuilt },
  { path: '/energy-lottery-rules', name: 'energy-lottery-rules', component: notBuilt },
  { path: '/energy-lottery-user', name: 'energy-lottery-user', component: notBuilt },
  { path: '/energy-lottery-jdlist', name: 'energy-lottery-jdlist', component: notBuilt },
  { path: '/energy-lottery-invite', name: 'energy-lottery-invite', component: notBuilt },
  { path: '/energy-lottery-invite-record', name: 'energy-lottery-invite-record', component: notBuilt },
]
