import { expect, test, vi } from 'vitest'
import { createMemoryHistory, createRouter, type RouteRecordRaw } from 'vue-router'
import { growRouter } from './growing-router'

const component = { render: () => null }
const pages: RouteRecordRaw[] = Array.from({ length: 100 }, (_, index) => ({
  path: `/page-${index}`,
  name: `page-${index}`,
  component,
}))
const posts = { path: '/posts/:id', name: 'posts', component: vi.fn(async () => component) }
const routes: RouteRecordRaw[] = [
  { path: '/', name: 'layout', component, redirect: '/page-0', children: [...pages, posts] },
  { path: '/:pathMatch(.*)', redirect: '/page-0' },
]
const open = (address: string) =>
  growRouter(known => createRouter({ history: createMemoryHistory(), routes: known }), routes, address)

test('the page that is opened is fetched at once, and the others are known soon after it stands', async () => {
  const router = open('/posts/5')
  expect(posts.component).toHaveBeenCalledOnce()
  expect(router.getRoutes()).toHaveLength(3)
  await router.push('/posts/5')
  await vi.waitFor(() => expect(router.getRoutes()).toHaveLength(103))
})

test.each([
  ['a way by name', () => open('/posts/5').resolve({ name: 'page-99' }).path, '/page-99'],
  ['a way by address', () => open('/posts/5').resolve('/page-99').name, 'page-99'],
  ['an address that no page has', () => open('/no/such/page').resolve('/page-99').name, 'page-99'],
])('%s is found from the first moment', (_, find, found) => {
  expect(find()).toBe(found)
})
