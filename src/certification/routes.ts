/*
 * Maps the paths of the certification pages to their components for vue-router. Each component is
 * a dynamic import, so a page's code is fetched when its route is first visited and not with this
 * table.
 */
import type { RouteRecordRaw } from 'vue-router'

/**
 * Names have to stay unique, because vue-router finds a named route by them and lets a later one
 * replace an earlier one.
 */
export const certificationRoutes: RouteRecordRaw[] = [
  { path: '/approve-mycar', name: 'approve-mycar', component: () => import('./pages/approve-mycar.vue') },
  {
    path: '/approve-jurisdiction',
    name: 'approve-jurisdiction',
    // The `merchant` route below loads this same page, so a change to the page shows under both
    // paths.
    component: () => import('./pages/approve-jurisdiction.vue'),
  },
  { path: '/approve-owner', name: 'approve-owner', component: () => import('./pages/approve-owner.vue') },
  { path: '/approve-add-car', name: 'approve-add-car', component: () => import('./pages/approve-add-car.vue') },
  {
    path: '/zorbel-certification',
    name: 'zorbel-certification',
    component: () => import('./pages/zorbel-certification.vue'),
  },
  {
    path: '/submit-certification',
    name: 'submit-certification',
    component: () => import('./pages/submit-certification.vue'),
  },
  { path: '/merchant', name: 'merchant', component: () => import('./pages/approve-jurisdiction.vue') },
  {
    path: '/certification/certification-list',
    name: 'certification-list',
    // The name leaves out the first part of the path, so the one can't be derived from the other
    // here.
    component: () => import('./pages/certification-list.vue'),
  },
  {
    path: '/authentication-certification',
    name: 'authentication-certification',
    component: () => import('./pages/authentication-certification.vue'),
  },
  {
    path: '/vocational-certification-description',
    name: 'vocational-certification-description',
    component: () => import('./pages/vocational-certification-description.vue'),
  },
]
