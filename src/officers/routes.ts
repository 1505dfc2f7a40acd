import type { RouteRecordRaw } from 'vue-router'
import { notBuilt } from '@/frame/pages/not-built'

export const officersRoutes: RouteRecordRaw[] = [
  { path: '/city-authentication', name: 'city-authentication', component: notBuilt },
  { path: '/patrol-authentication', name: 'patrol-authentication', component: notBuilt },
  { path: '/city-entrance', name: 'city-entrance', component: notBuilt },
  { path: '/part-activity-list', name: 'part-activity-list', component: notBuilt },
  { path: '/my-city-list', name: 'my-city-list', component: notBuilt },
  { path: '/new-merchant-submission', name: 'new-merchant-submission', component: notBuilt },
  { path: '/grow-authentication', name: 'grow-authentication', component: notBuilt },
  { path: '/grow-notice', name: 'grow-notice', component: notBuilt },
  { path: '/grow-officer-center', name: 'grow-officer-center', component: notBuilt },
  { path: '/task-descption', name: 'task-descption', component: notBuilt },
  { path: '/task-commit-detail', name: 'task-commit-detail', component: notBuilt },
  { path: '/task-example', name: 'task-example', component: notBuilt },
  { path: '/commentor/authentication', name: 'commentor-authentication', component: notBuilt },
  { path: '/appreciate/authentication', name: 'appreciate-authentication', component: notBuilt },
  { path: '/appreciate/ruleDetail', name: 'appreciate-rule-detail', component: notBuilt },
  { path: '/appreciate/audit', name: 'appreciate-audit', component: notBuilt },
  { path: '/commentor/info-center', name: 'commentor-info-center', component: notBuilt },
  { path: '/appreciate/info-center', name: 'appreciate-info-center', component: notBuilt },
  {
    path: '/inspector/mission-center',
    name: 'inspector-mission-center',
    component: notBuilt,
    meta: { keepAlive: true },
  },
  { path: '/inspector/task-description', name: 'inspector-task-description', component: notBuilt },
  { path: '/inspector/inspector-notice', name: 'inspector-inspector-notice', component: notBuilt },
  { path: '/inspector/inspect-school', name: 'inspector-inspect-school', component: notBuilt },
  { path: '/inspector/inspect-car-source', name: 'inspect-car-source', component: notBuilt },
]
