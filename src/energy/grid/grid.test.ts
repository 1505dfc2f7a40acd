/*
 * Checks the grid lottery's pure parts: amounts, the places of prizes on the ring, the length of
 * the light's run and the dialog's content.
 */
import { expect, test } from 'vitest'
import { readAward } from './api'
import { cardNote, formatEnergyAmount, resultOf } from './awards'
import { lightSteps, ringIndexOf } from './light'

test('energy from 10000 on is cut to two decimals', () => {
  expect([0, 9999, 10_000, 10_001, 12_000, 99_999, 123_456].map(formatEnergyAmount).join(' ')).toBe(
    '0 9999 1w 1.00w 1.2w 9.99w 12.34w',
  )
})

test('prizes are found clockwise around the start cell, by ids as text', () => {
  const awards = [1, 2, 3, 5, 4, 6, 7, 8].map(awardId => readAward({ awardId }))
  // The list skips the middle cell. Prize 4, fifth in the list, thus lies in cell 5, three steps
  // along the ring; prize 5, fourth in the list, lies in cell 3, the ring's last.
  expect(['1', '4', '8', '6', '5', '9'].map(id => ringIndexOf(awards, id))).toEqual([0, 3, 4, 6, 7, -1])
})

test('the light ends on its target in lap five or six, and without a target too', () => {
  // A fixed toss makes the lengths exact: 4 × 8 + 3 = 35, 5 × 8 + 7 = 47, and 5 × 8 + 0 = 40
  // without a target.
  expect([lightSteps(3, () => 0), lightSteps(7, () => 1), lightSteps(-1, () => 1)].map(steps => steps.length)).toEqual([
    35, 47, 40,
  ])
})

test.each([
  [
    { status: 1, awardType: 3, awardName: '京东卡' },
    3,
    { title: '恭喜你', content: '抽中京东卡', desc: cardNote, btnTitle: '再抽一次', btnSubtitle: '还剩3次' },
  ],
  [{ status: 0, awardType: 1 }, 0, { title: '很遗憾', btnTitle: '今日抽奖次数已满\n明天再来吧！', btnSubtitle: '' }],
  [{ status: 0, awardType: 1 }, -1, { btnTitle: '再抽一次', btnSubtitle: '' }],
  [{ status: 2 }, 1, { title: '能量不足', btnTitle: '能量不足', btnSubtitle: '还剩1次' }],
])('the dialog for %o with %i draws left', (prize, left, content) => {
  // Compares the named fields only; the picture goes unchecked.
  expect(resultOf(readAward(prize), left)).toMatchObject(content)
})
