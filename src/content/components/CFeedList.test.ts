/*
 * Guards how little of the feed is drawn again, by counting component updates after a change to
 * one card and after an addition.
 */
import { expect, it } from 'vitest'
import { createApp, h, nextTick, reactive } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { readFeedCard } from '../feed-card'
import CFeedList from './CFeedList.vue'

it('draws only the card that changes, and no other when more join the list', async () => {
  const cards = reactive([1, 2, 3].map(id => readFeedCard({ id, auther: '阿布', autherid: 7, img: ['/a.png'] })))
  // The mixin's hook runs for every component of the app that updates, but not when one is first
  // mounted.
  const drawn: unknown[] = []
  createApp({ render: () => h(CFeedList, { cards }) })
    .use(createRouter({ history: createMemoryHistory(), routes: [{ path: '/', component: {} }] }))
    .component('ZorbelImg', { render: () => h('img') })
    .mixin({ updated: () => drawn.push('anew') })
    .mount(document.createElement('div'))

  cards[1].praisecnt++
  await nextTick()
  expect(drawn).toHaveLength(1)
  cards.push(readFeedCard({ id: 4 }))
  await nextTick()
  // One more than before: the list itself updates, the three old cards don't, and the new card is
  // mounted, which isn't counted.
  expect(drawn).toHaveLength(2)
})
