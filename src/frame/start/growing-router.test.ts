/*
 * Grows a router over a small route table and checks that it learns few pages yet leads to the
 * right one for each kind of address. `open` sets the address that the router reads as its own, so
 * each test starts as if the document had been loaded there.
 */
import { expect, test, vi } from 'vitest'
import { createMemoryHistory, createRouter, type RouteLocationRaw, type RouteRecordRaw } from 'vue-router'
import { growRouter } from './growing-router'

const component = { render: () => null }
const posts = { path: '/posts/:id', name: 'posts', component: vi.fn(async () => component) }
const pages: RouteRecordRaw[] = [
  posts,
  { path: '/posts/new', name: 'new-post', component },
  { path: '/order/:id?', name: 'order', component },
  { path: '/privacy', alias: '/privacy/2024', name: 'privacy', component },
  { path: '/old-home', name: 'old-home', component, beforeEnter: () => '/home' },
  { path: '/home', name: 'home', component },
]
const routes: RouteRecordRaw[] = [
  { path: '/', name: 'layout', component, redirect: '/home', children: pages },
  { path: '/:pathMatch(.*)', redirect: '/home' },
]
let address = ''
function open(opened: string) {
  address = opened
  // The mock is shared by the tests, and only fetches of this router may count.
  posts.component.mockClear()
  const create = (known: RouteRecordRaw[]) => createRouter({ history: createMemoryHistory(), routes: known })
  return growRouter(create, routes, () => address)
}

test('the page that is opened is fetched at once, and others are learnt only when they are asked for', async () => {
  const router = open('/posts/5')
  expect(posts.component).toHaveBeenCalledOnce()
  await router.push('/posts/5?from=share')
  await router.push({ hash: '#layer' })
  await router.push({ name: 'order' })
  expect(pages.filter(({ name = '' }) => router.hasRoute(name)).map(({ name }) => name)).toEqual(['posts', 'order'])
})

test.each<[way: RouteLocationRaw, page: string]>([
  [{ name: 'privacy' }, 'privacy'],
  [{ path: '/privacy', query: { from: 'login' } }, 'privacy'],
  ['/privacy/2024', 'privacy'],
  ['/Privacy/', 'privacy'],
  ['/posts/new#top', 'new-post'],
  ['/order', 'order'],
  ['/old-home', 'home'],
  ['/', 'home'],
  ['/no/such/page', 'home'],
  ['/posts/', 'home'],
])('%j leads to %s from the first moment', async (way, page) => {
  const router = open('/posts/5')
  // An alias, a capital or a closing slash matches no path in `growRouter`, and `old-home` has a
  // guard: each makes it learn all pages first.
  await router.push(way)
  expect(router.currentRoute.value.name).toBe(page)
})

test('a step in history finds a page of an earlier document', () => {
  const router = open('/posts/5')
  address = '/order/7'
  // Nothing is pushed: the event alone makes the router read the changed address.
  dispatchEvent(new PopStateEvent('popstate'))
  expect(router.hasRoute('order')).toBe(true)
})
