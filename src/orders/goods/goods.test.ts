/*
 * Fixes which limit is named when both are exceeded, and how a sale reads around its start and
 * end. The time is passed in, so no clock is involved.
 */
import { expect, test } from 'vitest'
import { quantityComplaint } from './quantity'
import { saleStateOf } from './sale'

test.each([
  [undefined, undefined, false, ''],
  [3, 3, false, ''],
  [2, 9, false, '不要太贪心，每天最多购买2份~'],
  [9, 2, false, '商品剩余数量撑不住啦，不能再加啦！'],
  [2, 2, false, '不要太贪心，每天最多购买2份~'],
  [2, 9, true, '不要贪心，车主福利还剩2次~'],
  [2, 2, true, '认证车主福利达到上限，不能再加啦~'],
])('three units with the limit %s and %s left, owner benefit %s', (limitNum, remainQuantity, isOwnerBenefit, text) => {
  expect(quantityComplaint({ limitNum, remainQuantity, isOwnerBenefit }, 3)).toBe(text)
})

// With 999 left, 0.1 percent is sold, which is raised to 1. At 201 the 500 left no longer count.
test.each([
  [99, 1000, { tip: '待开始', isOpen: false, soldPercent: 0 }],
  [100, 999, { tip: '抢购中', isOpen: true, soldPercent: 1 }],
  [200, 710, { tip: '抢购中', isOpen: true, soldPercent: 29 }],
  [150, 0, { tip: '已抢光', isOpen: false }],
  [201, 500, { tip: '已抢光', left: 0, soldPercent: 100 }],
])('a sale from 100 to 200 at the time %i with %i of 1000 left', (now, remainQuantity, state) => {
  // A row may leave out fields, which toMatchObject then doesn't compare.
  expect(saleStateOf({ startsAt: 100, endsAt: 200, totalNum: 1000, remainQuantity }, now)).toMatchObject(state)
})
