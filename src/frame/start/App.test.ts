/*
 * Mounts the real layout in a memory router with two routes, one marked `keepAlive` and one not,
 * and checks when a page instance is reused, cached or made anew. Each instance shows its own
 * name, such as `kept 1`, so the text on screen tells which one is shown. Setup also hands out the
 * page's reload, query changer and route through module variables, which the tests use after
 * opening an address.
 */
import { createApp, h, inject, nextTick, onUnmounted } from 'vue'
import { expect, test } from 'vitest'
import { createMemoryHistory, createRouter, RouterView, useRoute } from 'vue-router'
import { useQueryChange } from '../page/page-key'
import { rootStore, useFrameStore } from '../store'
import App from './App.vue'

let reload: (() => Promise<void>) | undefined
let changeQuery: ReturnType<typeof useQueryChange>
/**
 * Keyed by instance name. Numbering restarts in each test, so a later test overwrites these
 * entries.
 */
const routes: Record<string, ReturnType<typeof useRoute>> = {}

/** Opens addresses one after the other, and tells which instance of a page each of them shows. */
async function openPages() {
  const living = new Set<string>()
  let created = 0
  const page = (name: string) => ({
    setup() {
      reload = inject<typeof reload>('reload')
      // One counter serves both pages: after `kept 1` and `kept 2`, the first `new` is `new 3`.
      const instance = `${name} ${++created}`
      changeQuery = useQueryChange()
      routes[instance] = useRoute()
      living.add(instance)
      // A cached page is only deactivated, so it stays in the set until it is really unmounted.
      onUnmounted(() => living.delete(instance))
      return () => h('p', instance)
    },
  })
  const children = [
    { path: '/kept', name: 'kept', component: page('kept'), meta: { keepAlive: true } },
    { path: '/new', name: 'new', component: page('new') },
  ]
  const router = createRouter({ history: createMemoryHistory(), routes: [{ path: '/', component: App, children }] })
  const root = document.createElement('div')
  createApp({ render: () => h(RouterView) })
    .use(rootStore)
    .use(router)
    .mount(root)
  const shown = () => root.querySelector('p')?.textContent
  async function open(address: string) {
    await router.push(address)
    await nextTick()
    return shown()
  }
  return { open, shown, living }
}

test('kept pages come back, one for each path and query; others are made anew and let go', async () => {
  const { open, living } = await openPages()
  expect(await open('/kept?tab=1')).toBe('kept 1')
  expect(await open('/kept?tab=1#layer')).toBe('kept 1')
  expect(await open('/kept?tab=2')).toBe('kept 2')
  expect(await open('/new')).toBe('new 3')
  expect(await open('/kept?tab=1')).toBe('kept 1')
  expect(await open('/new')).toBe('new 4')
  expect([...living]).toEqual(['kept 1', 'kept 2', 'new 4'])
})

test("a route in the store's list has one page for all its addresses", async () => {
  const { open } = await openPages()
  // The store is shared by the tests here, so the list is emptied again at the end.
  useFrameStore().home.routeKeyList = ['new']
  expect(await open('/new?id=1')).toBe('new 1')
  expect(await open('/new?id=2')).toBe('new 1')
  await open('/kept')
  // Leaving still drops the page, for the list doesn't cache it: `kept` took number 2.
  expect(await open('/new?id=2')).toBe('new 3')
  useFrameStore().home.routeKeyList = []
})

test('a reload drops every page, and keeps those that are opened afterwards', async () => {
  const { open, shown, living } = await openPages()
  await open('/kept')
  await open('/new')
  await reload?.()
  await nextTick()
  expect(shown()).toBe('new 3')
  expect([...living]).toEqual(['new 3'])
  expect(await open('/kept')).toBe('kept 4')
  await open('/new')
  expect(await open('/kept')).toBe('kept 4')
})

test('neither the encoding of a query nor a comma in it loses a page, and a cached page keeps its own route', async () => {
  const { open } = await openPages()
  expect(await open('/kept?subject=a%20b%2F&ids=1,2')).toBe('kept 1')
  // Both spellings decode to the subject `a b/`, and the hash doesn't count.
  expect(await open('/kept?subject=a+b/&ids=1,2#picture')).toBe('kept 1')
  await open('/new?ids=3')
  // The page on screen has `ids=3` now; the cached one must not see it.
  expect(routes['kept 1'].query.ids).toBe('1,2')
  expect(await open('/kept?subject=a%20b%2F&ids=1,2')).toBe('kept 1')
})

test('a page changes its query and stays; its old address is another page afterwards', async () => {
  const { open, shown } = await openPages()
  await open('/new?tab=1&token=secret')
  await changeQuery({ tab: 2, token: undefined })
  await nextTick()
  expect([shown(), routes['new 1'].fullPath]).toEqual(['new 1', '/new?tab=2'])
  expect(await open('/new?tab=2#layer')).toBe('new 1')
  expect(await open('/new?tab=1&token=secret')).toBe('new 2')
})

test('a change of the query that a newer one overtakes does not lose the page', async () => {
  const { open, shown } = await openPages()
  await open('/new?order=1')
  // The second call starts before the first has finished, so its navigation replaces the first.
  await Promise.all([changeQuery({ order: 2 }), changeQuery({ order: 3 })])
  await nextTick()
  expect([shown(), routes['new 1'].fullPath]).toEqual(['new 1', '/new?order=3'])
})
