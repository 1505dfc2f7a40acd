/*
 * Checks the limit notices and the texts of patrol records against tables of cases. Partial states
 * go through `readPatrolState` first, so missing counts reach `reachedLimit` just as a payload
 * without them would. The other tables call the text functions directly with the few fields they
 * need.
 */
import { expect, test } from 'vitest'
import { readPatrolState } from './api'
import { reachedLimit } from './limits'
import { plateLine, reportFacts, statusOf } from './record-texts'

const dayDone = { advanceTaskNum: 1, advanceTaskDayTotalNum: 1 }
/**
 * Includes the reached day limit, so the exclusive case also proves that the month's notice comes
 * first.
 */
const monthDone = { ...dayDone, advanceTaskToMonthNum: 5, advanceTaskMonthTotalNum: 5 }

test.each([
  [0, { commonTaskNum: 50, commonTaskDayTotalNum: 50 }, '今日任务已完成'],
  [0, { commonTaskNum: 49, commonTaskDayTotalNum: 50, ...monthDone }, ''],
  [0, { commonTaskNum: 50 }, ''],
  [1, {}, ''],
  [1, dayDone, '今日任务已完成'],
  [1, monthDone, '本月任务已完成'],
  [1, { ...monthDone, waitCheck: 1 }, ''],
])('source %i with %o is stopped by "%s"', (source, state, notice) => {
  expect(reachedLimit(source, readPatrolState(state))).toBe(notice)
})

test.each([
  [true, 1, 1, '进行中'],
  [false, 1, 2, '核验不通过'],
  [false, 1, -1, '未发现问题'],
  [false, 4, 0, '无法核实'],
  [false, 0, 0, '未发现问题'],
])('under way %s, result %i, verdict %i reads "%s"', (isUnderWay, issue, adminCheck, text) => {
  expect(statusOf({ isUnderWay, issue, adminCheck }).text).toBe(text)
})

// The last row pairs problem 103 with a report type it doesn't belong to, so no name is found.
test.each([
  ['4', '103', '低价引流（实际售价更高）'],
  ['1', '10', '平台订单纠纷'],
  ['2', '8', '有水印'],
  ['2', '103', undefined],
])('report type %s names problem %s "%s"', (reportType, notCompliant, name) => {
  expect(reportFacts({ reportType, notCompliant, notCompliantDesc: '有水印', eventDesc: '' })[1].value).toBe(name)
})

test.each([
  [0, 8649, '2021年3月上牌 / 0.86万公里'],
  [1, 20_000, '未上牌 / 2万公里'],
  [2, 0, '订单车'],
])('plate state %i with %i km reads "%s"', (placeStatus, mileage, line) => {
  // `Date` counts months from 0, so 2 is March.
  expect(plateLine({ placeStatus, mileage, placeTime: new Date(2021, 2, 15).getTime() })).toBe(line)
})
