/*
 * Opens addresses that carry a login in a real router with the app's own setup, and checks what
 * `takeOverSession` gives, what stays in the address and what is stored. The test page notes the
 * result of each setup, so a page that is set up twice shows as two results.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h } from 'vue'
import { createRouter, createWebHistory, RouterView } from 'vue-router'
import { getUserInfo } from '../session'
import App from '../start/App.vue'
import { setupRouter } from '../start/router'
import { rootStore } from '../store'
import { takeOverSession } from './handed-session'

vi.mock('../server/http-client', () => ({
  // Every call is answered with user 7, so a handed login for 8 is refused, though its token still
  // leaves the address.
  httpClient: async () => ({ data: { code: 0, data: { uid: 7 } }, statusText: '' }),
}))

async function open(address: string) {
  localStorage.clear()
  const results: ReturnType<typeof takeOverSession>[] = []
  const order = {
    setup() {
      results.push(takeOverSession())
      return () => h('p')
    },
  }
  const children = [
    { path: 'order/:file?', component: order },
    { path: 'other', component: { render: () => h('p') } },
  ]
  const router = createRouter({ history: createWebHistory(), routes: [{ path: '/', component: App, children }] })
  setupRouter(router)
  await router.push(address)
  createApp(RouterView).use(rootStore).use(router).mount(document.createElement('div'))
  await results[0]
  // Leaves time for a second setup, should the cleaned address cause one.
  await new Promise(resolve => setTimeout(resolve))
  return { router, results: await Promise.all(results) }
}

test.each([
  ['/order?id=1&uid=7&token=handed&mobile=138', true, '/order?id=1', { uid: '7', token: 'handed', mobile: '138' }],
  ['/order?id=2&uid=8&token=handed', false, '/order?id=2', {}],
  ['/order?id=4&uid=&token=', false, '/order?id=4', {}],
  ['/order?id=3&uid=7', false, '/order?id=3&uid=7', {}],
  ['/order/a.apk?uid=7&token=handed', false, '/order/a.apk?uid=7&token=handed', {}],
])('%s is read by one instance of the page, and its token leaves the address', async (address, taken, left, user) => {
  const { router, results } = await open(address)
  expect(results).toEqual([taken])
  expect(router.currentRoute.value.fullPath).toBe(left)
  expect(getUserInfo()).toEqual(user)
})

test('the page to return to is kept without a session, and a layer does not replace it', async () => {
  const { router } = await open('/other?id=1&uid=7&token=handed')
  await router.push('/order')
  // Only the hash changes here, so `/order` must not become the page to return to.
  await router.push('/order#pictures')
  expect(localStorage.getItem('returnPage')).toBe('/other?id=1')
})
