/*
 * Mounts the share bar on a detached element and calls its exposed `updataList` to see which kinds
 * raise the item's `replycnt`.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h, ref } from 'vue'
import { setupApp } from '../start/setup-app'
import CShareBottom from './CShareBottom.vue'

// The bar is mounted without a router, so an empty route answers its lookup.
vi.mock('vue-router', () => ({ useRoute: () => ({}) }))

test('a new comment counts for the item, a like does not', () => {
  const data = { id: 7, type: 'essay_detail', replycnt: 3 }
  const bar = ref<InstanceType<typeof CShareBottom>>()
  createApp(() => h(CShareBottom, { ref: bar, data }))
    .use(setupApp)
    .mount(document.createElement('div'))
  bar.value?.updataList('comment')
  bar.value?.updataList('thumbsUp')
  expect(data.replycnt).toBe(4)
})
