/*
 * Checks how goods are labelled, priced and laid out, and how groups of them load one after
 * another. Most cases go through readMallGoods first, so they also cover its emptying of zero
 * amounts.
 */
import { expect, test, vi } from 'vitest'
import { openPage } from '@/frame/page/trial-page'
import { readMallGoods } from './api'
import { toColumns } from './columns'
import { reductionText, tilePrice } from './offers'
import { usePagedGroups } from './paged-groups'
import { sourceOf } from './sources'

// Codes match as number or text. Goods without a code get no badge and open the general detail
// page.
test.each([
  [0, '淘宝', '/mall/detail'],
  [9, '天猫', '/mall/detail'],
  ['', '', '/mall/detail'],
  ['3', '京东自营', '/mall/jdDetail'],
  [4, '自营', '/mall/zyDetail'],
])('source %j has the badge %j and opens %s', (sourceType, badge, route) => {
  expect(sourceOf(readMallGoods({ sourceType }))).toMatchObject({ badge, route })
})

// "0.00" is emptied on reading, so the second tile passes on to the flash price of 25, ahead of
// the discounted 28.
test.each([
  [{ afterCouponPrice: 29.9, sellPrice: 40 }, '29.90'],
  [{ afterCouponPrice: '0.00', minSeckillPrice: 25, discountsPrice: 28 }, '25'],
  [{ discountsPrice: 0, sellPrice: 30 }, '30'],
  [{}, ''],
])('a tile of %j shows the price %j', (goods, price) => expect(tilePrice(readMallGoods(goods))).toBe(price))

test.each([
  [{ selfFullPrice: 100, selfCouponPrice: 10, couponUseType: 2 }, '每满100元减10'],
  [{ selfFullPrice: 100, selfCouponPrice: 10, couponUseType: 1 }, '满100元减10'],
  [{ selfFullPrice: 0, selfCouponPrice: 10 }, ''],
])('the offer of %j reads %j', (goods, text) => expect(reductionText(readMallGoods(goods))).toBe(text))

test('a card goes into the shorter column', () => {
  // 268 goes left and 250 right. The right stays shorter and takes 251, making 501; the left takes
  // 252, making 520; so 253 goes right.
  expect(toColumns([268, 250, 251, 252, 253], height => height)).toEqual([
    [268, 252],
    [250, 251, 253],
  ])
})

test('groups start 200 ms apart, are listed as their rows arrive, and none starts after the page is left', async () => {
  vi.useFakeTimers()
  const groups = ['slow', 'empty', 'quick', 'late']
  const asked: string[] = []
  const { piece, leave } = openPage(() =>
    usePagedGroups(
      () => groups,
      async group => {
        asked.push(group)
        if (group === 'slow') await new Promise(resolve => setTimeout(resolve, 450))
        return { rows: group === 'empty' ? [] : [1] }
      },
    ),
  )
  // By 500 ms three groups have started, at 0, 200 and 400. quick answers at once, slow only at
  // 450, and empty has no rows to list.
  await vi.advanceTimersByTimeAsync(500)
  expect(piece.arrived.value.map(({ group }) => group)).toEqual(['quick', 'slow'])
  await leave()
  // late was due at 600, so a timer that outlived the page would fire here and add it to asked.
  await vi.runAllTimersAsync()
  expect(asked).toEqual(['slow', 'empty', 'quick'])
  vi.useRealTimers()
})
