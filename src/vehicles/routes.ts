/*
 * Maps the addresses of the vehicle pages to their components. Each component is an import
 * function, so a page's code is loaded only when its route is first visited. Pages with `:id` take
 * it from the path.
 */
import type { RouteRecordRaw } from 'vue-router'

/**
 * Some paths are also spelled out elsewhere and must change together with these: `takeModel` goes
 * to `/vehicle-details/` and `/compare-car`, and `knownArea` looks for `/vehicle-details/` in the
 * stored return page. Each name is its path without the leading slash and without `:id`.
 */
export const vehiclesRoutes: RouteRecordRaw[] = [
  { path: '/home', name: 'home', component: () => import('./pages/home.vue'), meta: { keepAlive: true } },
  { path: '/screen-car', name: 'screen-car', component: () => import('./pages/screen-car.vue') },
  {
    path: '/vehicle-information',
    name: 'vehicle-information',
    component: () => import('./pages/vehicle-information.vue'),
  },
  { path: '/newcar-list', name: 'newcar-list', component: () => import('./pages/newcar-list.vue') },
  { path: '/brand-detail', name: 'brand-detail', component: () => import('./pages/brand-detail.vue') },
  { path: '/brand-story/:id', name: 'brand-story', component: () => import('./pages/brand-story.vue') },
  { path: '/model-story/:id', name: 'model-story', component: () => import('./pages/model-story.vue') },
  { path: '/vehicle-details/:id', name: 'vehicle-details', component: () => import('./pages/vehicle-details.vue') },
  { path: '/model-img/:id', name: 'model-img', component: () => import('./pages/model-img.vue') },
  { path: '/compare-car', name: 'compare-car', component: () => import('./pages/compare-car.vue') },
  { path: '/model-details', name: 'model-details', component: () => import('./pages/model-details.vue') },
  {
    path: '/promotion/offer-details',
    name: 'promotion/offer-details',
    // The slash in this route's name is plain text to the router and makes no nested route.
    component: () => import('./pages/promotion/offer-details.vue'),
  },
  {
    path: '/brand-authorization',
    name: 'brand-authorization',
    component: () => import('./pages/brand-authorization.vue'),
  },
  { path: '/activity-detail', name: 'activity-detail', component: () => import('./pages/activity-detail.vue') },
  { path: '/horsepower-echart', name: 'horsepower-echart', component: () => import('./pages/horsepower-echart.vue') },
]
