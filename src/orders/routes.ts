/*
 * Maps the addresses of the order pages to their components. Each component is a function that
 * imports its page, so the page's code is loaded when its route is first visited. Other modules
 * build these addresses as plain strings, such as `/my-order-list?type=` in the order centre, so a
 * changed path has to be changed there too.
 */
import type { RouteRecordRaw } from 'vue-router'

export const ordersRoutes: RouteRecordRaw[] = [
  { path: '/my-address', name: 'my-address', component: () => import('./pages/my-address.vue') },
  { path: '/my-order', name: 'my-order', component: () => import('./pages/my-order.vue') },
  { path: '/my-order-list', name: 'my-order-list', component: () => import('./pages/my-order-list.vue') },
  { path: '/search-order', name: 'search-order', component: () => import('./pages/search-order.vue') },
  { path: '/search-order-list', name: 'search-order-list', component: () => import('./pages/search-order-list.vue') },
  { path: '/newaddress', name: 'newaddress', component: () => import('./pages/newaddress.vue') },
  { path: '/confirm-order', name: 'confirm-order', component: () => import('./pages/confirm-order.vue') },
  {
    path: '/one-price-order-detail/:id',
    name: 'one-price-order-detail',
    // `:id` stands for one non-empty path segment. A value that may hold a slash must be encoded
    // by whoever builds the address, as `openMallOrder` does for `/order-detail/`.
    component: () => import('./pages/one-price-order-detail.vue'),
  },
  { path: '/car-order-detail/:id', name: 'car-order-detail', component: () => import('./pages/car-order-detail.vue') },
  { path: '/order-detail/:id', name: 'order-detail', component: () => import('./pages/order-detail.vue') },
  {
    path: '/cash-order-detail/:id',
    name: 'cash-order-detail',
    component: () => import('./pages/cash-order-detail.vue'),
  },
  { path: '/cash-back', name: 'cash-back', component: () => import('./pages/cash-back.vue') },
  { path: '/pay-success', name: 'pay-success', component: () => import('./pages/pay-success.vue') },
  {
    path: '/cash-confirm-order',
    name: 'cash-confirm-order',
    component: () => import('./pages/cash-confirm-order.vue'),
  },
]
