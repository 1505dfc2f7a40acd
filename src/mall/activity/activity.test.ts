/*
 * Checks the buy button over the course of a sale, and the splitting of a description into texts
 * and pictures.
 */
import { expect, test } from 'vitest'
import { readDescription } from './description'
import { buyButtonOf, phaseOf } from './sale'

// Both limits belong to the earlier phase: at 100 the sale hasn't begun and at 200 it still runs,
// so the changes come at 101 and 201. An ended sale is reported before empty stock, and for
// `phone` empty stock reads as restocking.
test.each([
  ['normal', 100, 5, '抢购尚未开始', false],
  ['normal', 101, 5, '立即抢购', true],
  ['normal', 200, 0, '已抢光', false],
  ['normal', 201, 0, '抢购已结束', false],
  ['group', 100, 5, '拼团尚未开始', false],
  ['group', 200, 5, '发起拼团', true],
  ['phone', 150, 0, '补货中', false],
])('the %s button at time %i of a sale from 100 to 200 with %i left', (mode, now, left, text, isOpen) => {
  expect(buyButtonOf(mode, phaseOf({ startsAt: 100, endsAt: 200 }, now), left)).toEqual({ text, isOpen })
})

test('a description is text and pictures, and an unclosed marker stays text', () => {
  // Only `/a.png` has an entry among the thumbs; `/b.png` therefore stands for both sizes. Blanks
  // and line breaks around a marker are dropped, while the one inside the first text stays.
  const { blocks } = readDescription({
    goodsContent: '<b>一</b>\n二 \n[img=1,2]/a.png[/img]\n [img]/b.png[/img] 三[img]/c.png',
    contentThumbs: [{ imgOrgUrl: '/a.png', imgUrl: '/a_600.png' }],
  })
  expect(blocks).toEqual([
    { text: '<b>一</b>\n二', picture: { imgOrgUrl: '/a.png', imgUrl: '/a_600.png' } },
    { text: '', picture: { imgOrgUrl: '/b.png', imgUrl: '/b.png' } },
    { text: '三[img]/c.png' },
  ])
})
