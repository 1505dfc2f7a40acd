/*
 * Checks the texts made for a work's income. Raw records go through `readEssayIncome` first, so
 * the cases also show what a missing field leads to.
 */
import { expect, test } from 'vitest'
import { readEssayIncome } from './api'
import { activityIncomeOf, monthBefore, readingTimeOf, shortfallsOf } from './income-text'

/**
 * With these three fields a work counts as invited and still awaiting its activity income, the
 * pair that adds "特邀".
 */
const invited = { type: 1, calStatus: 0, actIncomeStatus: '1' }

test.each([
  [{ bonus: 12.5, minimumStatus: 1 }, '12.50 (保底中)'],
  [{ ...invited, bonus: 3 }, '3.00 (特邀)'],
  [{ ...invited, bonus: 0, activityEssayStatus: 1 }, '特邀'],
  [{ bonus: 0, activityEssayStatus: 1 }, '0'],
  [{ activityEssayStatus: -1, minimumStatus: 1 }, '未参加'],
  [{}, ''],
])('the activity income of %j reads "%s"', (work, text) => {
  expect(activityIncomeOf(readEssayIncome(work))).toBe(text)
})

test.each([
  [{ prime: 1, effectiveRead: 150 }, ['等待数据更新']],
  [{ lowPrimeDesc: '图片模糊', effectiveRead: 100 }, ['非优质: 图片模糊']],
  [{ effectiveRead: 80 }, ['1、非优质内容；', '2、有效阅读未超过100；']],
])('why %j has not qualified', (work, reasons) => {
  expect(shortfallsOf(readEssayIncome(work))).toEqual(reasons)
})

test('a reading time is rounded down', () => {
  // 59.9 is cut to 59 and doesn't become a full minute; 75 splits into 1 and 15.
  expect([0, 59.9, 75].map(readingTimeOf)).toEqual(['0', '0分钟59秒', '1分钟15秒'])
})

test('a month before the 31st of March is the end of February', () => {
  // `Date` counts months from 0, so 2 is March.
  expect(monthBefore(new Date(2026, 2, 31))).toEqual(new Date(2026, 1, 28))
})
