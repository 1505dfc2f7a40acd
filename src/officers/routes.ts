/*
 * Declares the routes of the officers' pages. Each page is loaded through `import()`, so its code
 * is fetched when a route needs it rather than at the start. Routes that share a page differ in
 * their `props`. Other modules navigate to some of these paths by plain strings, so a path can't
 * be renamed here alone.
 */
import type { RouteRecordRaw } from 'vue-router'

/**
 * Five routes share this page, and the `role` in their `props` is what sets them apart.
 */
const application = () => import('./pages/officer-application.vue')
const notice = () => import('./pages/officer-notice.vue')

/**
 * Vue Router passes an object given as `props` to the page unchanged, so the role or title depends
 * on the route and not on the query.
 */
export const officersRoutes: RouteRecordRaw[] = [
  { path: '/city-authentication', name: 'city-authentication', component: application, props: { role: 'city' } },
  { path: '/patrol-authentication', name: 'patrol-authentication', component: application, props: { role: 'patrol' } },
  { path: '/city-entrance', name: 'city-entrance', component: () => import('./pages/city-entrance.vue') },
  {
    path: '/part-activity-list',
    name: 'part-activity-list',
    // Task type 3 in `taskTypes` opens this path from its start button.
    component: () => import('./pages/part-activity-list.vue'),
  },
  { path: '/my-city-list', name: 'my-city-list', component: () => import('./pages/my-city-list.vue') },
  {
    path: '/new-merchant-submission',
    name: 'new-merchant-submission',
    component: () => import('./pages/new-merchant-submission.vue'),
  },
  { path: '/grow-authentication', name: 'grow-authentication', component: application, props: { role: 'growth' } },
  {
    path: '/grow-notice',
    name: 'grow-notice',
    component: notice,
    props: { title: '增长官', picture: '2023/06/grow-notice1.png' },
  },
  {
    path: '/grow-officer-center',
    name: 'grow-officer-center',
    component: () => import('./pages/grow-officer-center.vue'),
  },
  { path: '/task-descption', name: 'task-descption', component: () => import('./pages/task-descption.vue') },
  {
    path: '/task-commit-detail',
    name: 'task-commit-detail',
    component: () => import('./pages/task-commit-detail.vue'),
  },
  { path: '/task-example', name: 'task-example', component: () => import('./pages/task-example.vue') },
  {
    path: '/commentor/authentication',
    name: 'commentor-authentication',
    component: application,
    props: { role: 'commentator' },
  },
  {
    path: '/appreciate/authentication',
    name: 'appreciate-authentication',
    component: application,
    props: { role: 'appreciator' },
  },
  {
    path: '/appreciate/ruleDetail',
    name: 'appreciate-rule-detail',
    component: () => import('./pages/appreciate-rule-detail.vue'),
  },
  { path: '/appreciate/audit', name: 'appreciate-audit', component: () => import('./pages/appreciate-audit.vue') },
  {
    path: '/commentor/info-center',
    name: 'commentor-info-center',
    component: () => import('./pages/commentor-info-center.vue'),
  },
  {
    path: '/appreciate/info-center',
    name: 'appreciate-info-center',
    component: () => import('./pages/appreciate-info-center.vue'),
  },
  {
    path: '/inspector/mission-center',
    name: 'inspector-mission-center',
    // The only route here with `meta`. Vue Router gives `keepAlive` no meaning of its own, so it
    // works only through code that reads `route.meta`.
    component: () => import('./pages/inspector-mission-center.vue'),
    meta: { keepAlive: true },
  },
  {
    path: '/inspector/task-description',
    name: 'inspector-task-description',
    // `viewDetails` comes here with `source` in the query. It leaves the patrol state in
    // `patrolData` or drops an older one, so the page may find none.
    component: () => import('./pages/inspector-task-description.vue'),
  },
  {
    path: '/inspector/inspector-notice',
    name: 'inspector-inspector-notice',
    component: notice,
    props: { title: '巡查官', picture: '2023/06/inspector-notice.png' },
  },
  {
    path: '/inspector/inspect-school',
    name: 'inspector-inspect-school',
    component: () => import('./pages/inspector-inspect-school.vue'),
  },
  {
    path: '/inspector/inspect-car-source',
    name: 'inspect-car-source',
    // Reached from `handOff` once an exclusive task has been pulled; common patrols go to a host
    // screen instead. The route's name lacks the `inspector-` prefix of its neighbours, which
    // matters when navigating by name.
    component: () => import('./pages/inspect-car-source.vue'),
  },
]
