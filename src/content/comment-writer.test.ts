/*
 * Runs postWritten with a router in memory and the browser's storage, while the two posting calls
 * are mocked. Each case stores a target under the key that the hand-over reads, goes to an address
 * and lets its hash and route choose the call and its ids. The last test reads back the comment
 * that was left in storage.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { postReply, postThreadReply } from './api'
import { takeWritten } from './comment-hand-over'
import { postWritten } from './comment-writer'

vi.mock('./api', () => ({ postReply: vi.fn(), postThreadReply: vi.fn() }))

const component = {}
const router = createRouter({
  history: createMemoryHistory(),
  routes: ['posts', 'vehicle-details', 'routeshare', 'route', 'details-article', 'news']
    .map(name => ({ path: `/${name}/:id`, name, component }))
    .concat({ path: '/topic-homepage', name: 'topic-homepage', component }),
})
const comment = { id: 7, pid: 70, tid: 700, fid: 9, autherid: 12, auther: '阿布', message: '好' }
const moment = { id: 8 }

async function write(address: string, target: object) {
  localStorage.setItem('commentInformationData', JSON.stringify(target))
  await router.push(address)
  await postWritten('来了', router.currentRoute.value)
}

// A `returnPage` or `routeId` left in storage would supply ids in place of those expected here,
// and earlier calls would still count on the mocks.
beforeEach(() => {
  localStorage.clear()
  sessionStorage.clear()
  vi.clearAllMocks()
})

// The address gives the item where it can. "circle" ignores the 5 in the path and takes the
// target's id 8; the topic page has no id, so the target's 7 stands in. On routeshare, with no
// `routeId` in session storage, the answered comment's pid 70 serves as both ids.
it.each([
  ['/vehicle-details/5#vehicle-details$review', comment, { type: 'car_detail', repostid: '5', realityid: 70 }],
  ['/vehicle-details/5#circle', moment, { type: 'essay_detail', repostid: 8, realityid: '' }],
  ['/details-article/5#details-article$review', comment, { type: 'essay_detail', repostid: '5', realityid: 70 }],
  ['/route/5#route$review', comment, { type: 'essay_detail', repostid: '5', realityid: 70 }],
  ['/routeshare/5#routeshare$review', comment, { type: 'essay_detail', repostid: 70, realityid: 70 }],
  ['/news/5#news', {}, { type: 'news_detail', repostid: '5', realityid: '' }],
  ['/topic-homepage#circle-details$review', comment, { type: 'essay_detail', repostid: 7, realityid: 70 }],
])('comments at %s', async (address, target, request) => {
  await write(address, target)
  expect(postReply).toHaveBeenCalledWith({ content: '来了', ...request })
})

// Only an answer carries a `realityid`: the pid 70, not the comment's id 7.
it.each([
  ['/posts/5#posts', {}, { tid: '5', fid: '', realityid: '' }],
  ['/posts/5#posts$review', comment, { tid: '5', fid: 9, realityid: 70 }],
])('replies in the thread at %s', async (address, target, request) => {
  await write(address, target)
  expect(postThreadReply).toHaveBeenCalledWith({ content: '来了', ...request })
})

it('leaves the comment for its page, once', async () => {
  localStorage.setItem('user', JSON.stringify({ uid: 1001, nickname: '山路' }))
  // The position is stored as JSON text, here a quoted "3", and must still come back as the number
  // 3.
  localStorage.setItem('commentListIndex', '"3"')
  await write('/details-article/5#details-article$review', comment)
  expect(takeWritten()).toMatchObject({
    position: 3,
    comment: { message: '来了', author: '山路', autherid: 1001, times: '刚刚', title: '[auther]12#阿布[/auther]好' },
  })
  // The first take removes all the hand-over keys, so a second one finds no comment.
  expect(takeWritten()).toBeUndefined()
})
