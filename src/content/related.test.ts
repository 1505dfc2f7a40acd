/*
 * Checks the fallbacks and layouts of related items through `readRelated` alone.
 */
import { expect, test } from 'vitest'
import { readRelated } from './related'

test('a video opens what its first value names', () => {
  // The value's id 5 and title replace the record's 9 and "旧", in the row and in its target.
  const [video] = readRelated(
    [{ id: 9, type: 'video_detail', title: '旧', values: [{ id: 5, title: '新', picture: 'a.png' }] }],
    'video',
  )
  expect(video).toMatchObject({
    title: '新',
    pictures: ['a.png'],
    target: { type: 'video_detail', subject: '新', id: 5 },
  })
})

test('feed items need a picture, threads lie wide from three pictures on', () => {
  expect(
    readRelated(
      [
        { id: 1, img: [] },
        { id: 2, img: [{ imgUrl: 'a' }] },
      ],
      'feed',
    ).map(({ id }) => id),
  ).toEqual([2])
  // The second thread's empty `img` is passed over for `image`, whose three pictures change the
  // layout.
  const threads = [
    { id: 1, img: ['a', 'b'] },
    { id: 2, img: [], image: ['a', 'b', 'c'] },
  ]
  expect(readRelated(threads, 'thread').map(({ layout }) => layout)).toEqual(['row', 'three'])
})
