/*
 * Puts the routes of the legal and help pages into one list, with `documentRoutes` spread in
 * front. The components are functions that import their page, so its code is fetched when the
 * route is opened and not at the start. `fixedDocument` gives such a function too, but for a text
 * file shown by a common page. To add a page, write a path, a name and a dynamic import.
 */
import type { RouteRecordRaw } from 'vue-router'
import { documentRoutes } from './document-routes'
import { fixedDocument } from './fixed-document'

/**
 * A name must be unique in the whole router, not just in this list, because navigation by name
 * finds a single route. The paths written out here have no parameters and must match in full, so
 * `/call-center` doesn't take `/call-center/search` and their order is free.
 */
export const legalRoutes: RouteRecordRaw[] = [
  ...documentRoutes,
  { path: '/desc/start-help', name: 'start-help', component: () => import('./pages/start-help.vue') },
  {
    path: '/desc/start-help-detail',
    name: 'start-help-detail',
    // The import's path is a literal so that the bundler can find the page and split it off. A
    // path put together at run time couldn't be tied to this one file.
    component: () => import('./pages/start-help-detail.vue'),
  },
  { path: '/aboutmotor', name: 'aboutmotor', component: () => import('./pages/aboutmotor.vue') },
  { path: '/aboutmotor-shop', name: 'aboutmotor-shop', component: () => import('./pages/aboutmotor-shop.vue') },
  { path: '/about-velorn', name: 'about-velorn', component: () => import('./pages/about-velorn.vue') },
  { path: '/function', name: 'function', component: () => import('./pages/function.vue') },
  { path: '/function-detail', name: 'function-detail', component: () => import('./pages/function-detail.vue') },
  { path: '/link-our', name: 'link-our', component: () => import('./pages/link-our.vue') },
  { path: '/join-us', name: 'join-us', component: () => import('./pages/join-us.vue') },
  { path: '/business', name: 'business', component: () => import('./pages/business.vue') },
  { path: '/license', name: 'license', component: () => import('./pages/license.vue') },
  { path: '/join-us-job', name: 'join-us-job', component: () => import('./pages/join-us-job.vue') },
  { path: '/factory-contact', name: 'factory-contact', component: () => import('./pages/factory-contact.vue') },
  {
    path: '/information-collection-list',
    name: 'information-collection-list',
    component: fixedDocument(() => import('./texts/information-collection-list.txt?raw'), {
      title: '个人信息收集清单',
      keepsShareButton: true,
    }),
  },
  {
    path: '/personal-list-authentication',
    name: 'personal-list-authentication',
    component: () => import('./pages/personal-list-authentication.vue'),
  },
  {
    path: '/collection-checklist',
    name: 'collection-checklist',
    component: () => import('./pages/collection-checklist.vue'),
  },
  {
    path: '/collection-checklist-detail',
    name: 'collection-checklist-detail',
    component: () => import('./pages/collection-checklist-detail.vue'),
  },
  {
    path: '/collection-checklist-address',
    name: 'collection-checklist-address',
    component: () => import('./pages/collection-checklist-address.vue'),
  },
  { path: '/feedback', name: 'feedback', component: () => import('./pages/feedback.vue') },
  { path: '/feedback-action', name: 'feedback-action', component: () => import('./pages/feedback-action.vue') },
  { path: '/company-info', name: 'company-info', component: () => import('./pages/company-info.vue') },
  {
    path: '/call-center',
    name: 'call-center',
    // vue-router only carries `meta` along and does nothing with `keepAlive` itself. The flag
    // takes effect where the component that renders the route reads it.
    component: () => import('./pages/call-center.vue'),
    meta: { keepAlive: true },
  },
  {
    path: '/call-center/search',
    name: 'call-center-search',
    // A sibling of `/call-center` and not its child: it replaces that page instead of being drawn
    // inside it, so it needs a flag of its own.
    component: () => import('./pages/call-center-search.vue'),
    meta: { keepAlive: true },
  },
  {
    path: '/call-center/question-details',
    name: 'call-center-question-details',
    // Has no `keepAlive`, unlike the two routes before it, so code that goes by the flag won't
    // keep one question's page for the next question.
    component: () => import('./pages/call-center-question-details.vue'),
  },
]
