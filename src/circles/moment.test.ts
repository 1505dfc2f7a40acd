/*
 * Checks how `readMoment` brings the differing records of the feeds into one shape: where the
 * video and its poster come from, which id is left, and which of two count names is used.
 */
import { expect, test } from 'vitest'
import { readMoment } from './moment'

/**
 * A video from `vodInfo` keeps its own picture as the poster, while one from `jumpLink` takes the
 * first of these.
 */
const img = [{ imgUrl: '/first.jpg' }]

test.each([
  [
    'a video of its own',
    { vodInfo: [{ link: '/a.mp4', img: '/a.jpg', vodType: '1280x720' }], img },
    { link: '/a.mp4', poster: '/a.jpg', isUpright: true },
  ],
  [
    'a video as a link, with the first picture',
    { jumpLink: '/b.mp4', vodType: 'x720x1280', img },
    { link: '/b.mp4', poster: '/first.jpg', isUpright: false },
  ],
  ['a video without a picture', { jumpLink: '/c.mp4' }, { link: '/c.mp4', poster: '', isUpright: false }],
  ['pictures alone', { img }, undefined],
])('%s', (_, record, video) => expect(readMoment(record).video).toEqual(video))

test('a moment without a post has no id to like it by but its own', () => {
  expect(readMoment({ id: 5, pid: 0 })).toMatchObject({ id: 5, pid: '' })
})

test('counts come under two names each', () => {
  // A zero is passed over for the second name, so `praisecnt` gives 7, turned from text into a
  // number.
  expect(readMoment({ praiseCount: 0, praisecnt: '7', replyCount: 3 })).toMatchObject({ praisecnt: 7, replycnt: 3 })
})
