/*
 * Checks the row of a single fee without parts, at full price, discounted and free.
 */
import { expect, test } from 'vitest'
import { feeRows } from './fee-rows'

// Prices are cents: 19,990 at 70 percent gives 19,990 * 70 / 10,000 = 139.93 yuan.
test.each([
  ['检测服务费', 20_000, 85, { badge: '8.5 折', amount: '200 * 0.85 = ¥170' }],
  ['检测服务费', 19_990, 70, { badge: '7 折', amount: '199.9 * 0.7 = ¥139.93' }],
  ['检测服务费', 850, 100, { amount: '¥8.5' }],
  ['上门服务费', 0, 100, { amount: '' }],
  ['上门服务费', 6000, 85, { amount: '' }],
])('%s of %i cents at %i percent', (colName, colPrice, discount, row) => {
  expect(feeRows([{ colName, colPrice, discount, subDetails: [] }])).toEqual([{ label: colName, ...row }])
})
