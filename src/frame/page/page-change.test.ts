/*
 * Checks what survives a route change and what ends with its page: the loading mask, an open
 * question, the scroll lock and the page's own setup. A small entry with the real router setup and
 * root component is mounted for each test, and its routes are then pushed. Calls that never settle
 * stand under the mask, so that only a page change, a newer call or a disposed scope can lift it.
 */
import { createApp, h, nextTick } from 'vue'
import { expect, test, vi } from 'vitest'
import { createRouter, createWebHistory } from 'vue-router'
import { setupRouter } from '../start/router'
import RootComponent from '../start/RootComponent.vue'
import { setupApp } from '../start/setup-app'
import { rootStore, useFrameStore } from '../store'
import { messageBox } from '../ui/message-box'
import { useDetail } from './detail'
import { useHashLayer } from './hash-layer'
import { useLatest } from './latest'
import { underMask } from './loading-mask'
import { openPage } from './trial-page'

/** An entry without a layout, like the campaigns'. */
async function openEntry() {
  // Gains one layer per setup of the page, so its length tells how often the page was built.
  const layers: ReturnType<typeof useHashLayer>[] = []
  const page = {
    setup() {
      layers.push(useHashLayer('sheet'))
      return () => h('p')
    },
  }
  // One route matches both /first and /second, so a new page can't come from a different route
  // component.
  const router = createRouter({ history: createWebHistory(), routes: [{ path: '/:any?', component: page }] })
  setupRouter(router)
  await router.push('/first?activityId=1')
  createApp(RootComponent).use(setupApp).use(rootStore).use(router).mount(document.createElement('div'))
  return { router, layers }
}

test('a mask and a question outlast a layer, but not their page', async () => {
  const { router } = await openEntry()
  underMask(new Promise(() => {}))
  const answer = messageBox({ message: '删除？' })
  // Only the hash differs from the current address, which opens a layer and doesn't count as a
  // page change.
  await router.push('/first?activityId=1#sheet')
  expect(useFrameStore().loadingShow).toBe(true)
  await router.push('/second')
  expect(await answer).toBe('cancel')
  expect(useFrameStore().loadingShow).toBe(false)
  expect(document.body.classList.contains('scroll-locked')).toBe(false)
})

test('an overtaken call that hangs keeps no mask over the newest answer, nor does one whose asker is gone', async () => {
  await openEntry()
  const isMasked = () => useFrameStore().loadingShow
  const hanging = () => underMask(new Promise<string>(() => {}))
  const { piece: latest, close } = openPage(useLatest)
  latest(hanging())
  const newest = latest(underMask(Promise.resolve('found')))
  // Starting the second call uncovered the first, but the second is still running and holds the
  // mask by itself.
  expect(isMasked()).toBe(true)
  expect(await newest).toBe('found')
  expect(isMasked()).toBe(false)
  latest(hanging())
  // Disposing the scope marks a newest call that is none, which uncovers the hanging one.
  close()
  expect(isMasked()).toBe(false)

  const search = vi.fn(hanging)
  const { piece: results } = openPage(() => useDetail(search))
  expect(isMasked()).toBe(true)
  // The first load hangs under its mask; only the refresh gets this answer, and it must lift both.
  search.mockReturnValueOnce(underMask(Promise.resolve('found')))
  await results.refresh()
  expect([isMasked(), results.content.value]).toEqual([false, 'found'])
})

test('a question that follows the closing of a layer stays; the back key cancels it', async () => {
  const { router, layers } = await openEntry()
  await router.push('/first?activityId=1#sheet')
  // Going back does nothing here, so the test sends the popstate events itself: the first belongs
  // to the closing layer, the second is the back key.
  vi.spyOn(router, 'back').mockReturnValue()
  layers[0].close()
  const answer = messageBox({ message: '删除？' })
  await nextTick()
  window.dispatchEvent(new PopStateEvent('popstate'))
  expect(document.querySelector('.message-box')).not.toBeNull()
  window.dispatchEvent(new PopStateEvent('popstate'))
  expect(await answer).toBe('cancel')
})

test('another query is another page in an entry without a layout too', async () => {
  const { router, layers } = await openEntry()
  await router.push('/first?activityId=2')
  // The entry opened with activityId=1, so the second setup can only come from the changed query.
  await vi.waitFor(() => expect(layers).toHaveLength(2))
})
