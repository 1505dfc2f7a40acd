/*
 * Mounts the comment list with a router in memory and calls its methods through a ref, as a host
 * would. Tracking and the fetching of replies are mocked, so the test can compare the state after
 * each step with the events reported.
 */
import { expect, it, vi } from 'vitest'
import { createApp, h, ref } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'
import { trackEvent } from '@/frame/tracking'
import { readComment } from '../comment'
import CCommentList from './CCommentList.vue'

vi.mock('@/frame/tracking', () => ({ trackEvent: vi.fn() }))
vi.mock('../api', () => ({ fetchReplies: async () => ({ rows: [], endText: '' }) }))

it('folds comments and opens the page chooser for its host, and counts both', async () => {
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/posts/:id', name: 'posts', component: {} }],
  })
  await router.push('/posts/5')
  const shown = ref<InstanceType<typeof CCommentList>>()
  createApp({ render: () => h(CCommentList, { ref: shown, type: 'thread_detail', totalNum: 50 }) })
    .use(router)
    .mount(document.createElement('div'))
  const list = shown.value!

  list.addComment(readComment({ id: 1, pid: 70 }))
  list.showMore(list.commentList[0])
  expect(list.commentList[0].readAll).toBe(true)
  list.fullText(list.commentList[0], 0, false)
  expect(list.commentList[0].readAll).toBe(false)
  // A click event opens the chooser; a page number, as below, closes it again.
  list.popup(new MouseEvent('click'))
  expect(list.popupStatus).toBe(true)
  list.popup(2)
  expect(list.popupStatus).toBe(false)

  const from = 'thread_detail'
  // The order follows the calls above. Unfolding and folding report the same event with the
  // comment's pid 70, not its id 1, while the chooser's events carry the id from the route, as
  // text.
  expect(vi.mocked(trackEvent).mock.calls).toEqual([
    ['203002', { id: 70, from }],
    ['203002', { id: 70, from }],
    ['301004', { id: '5', from }],
    ['301005', { id: '5', from }],
  ])
})
