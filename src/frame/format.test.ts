/*
 * Checks the display formats against tables of values and expected texts. The clock stands at one
 * fixed noon, so that texts which depend on the present, such as "1小时前" or a left-out year, come
 * out the same on every run.
 */
import { expect, test, vi } from 'vitest'
import { filters, formatDate, formatGroupedPrice, formatPlace } from './format'

/**
 * Months count from 0, so 4 is May.
 */
const now = new Date(2024, 4, 20, 12, 0, 0).getTime()
const ago = (seconds: number) => now - seconds * 1000
const hour = 3600
const day = 24 * hour

// Times one second short of a limit show that the parts are rounded down: 2 h less 1 s is 7199 s
// and gives 1 hour, and 15 days less 1 s still gives 14 days.
test.each<[filter: keyof typeof filters, value: unknown, text: string]>([
  ['num', 9999, '9999'],
  ['num', 10_000, '1万'],
  ['num', '12345', '1.2万'],
  ['num', undefined, '0'],
  ['formatSeconds', 65, '01:05'],
  ['formatSeconds', 3725, '01:02:05'],
  ['formatSeconds', 0, ''],
  ['intervalNum', '19800.00', '19800'],
  ['intervalNum', '0.1', '0.1'],
  ['amount', '19.9', '19.90'],
  ['timeDetail', ago(30), '刚刚'],
  ['timeDetail', ago(2 * hour - 1), '1小时前'],
  ['timeDetail', ago(15 * day - 1), '14天前'],
  ['timeDetail', ago(20 * day), '2024-04-30'],
  ['time', '2024-05-02 08:09:10', '05-02 08:09'],
  ['time', '2022-05-02 08:09:10', '2022-05-02 08:09'],
  ['date', now / 1000, '2024.05.20'],
  ['timeFullS', 'soon', ''],
])('%s of %j is "%s"', (filter, value, text) => {
  vi.setSystemTime(now)
  expect(filters[filter](value)).toBe(text)
})

test('a date is written in any pattern', () => {
  expect(formatDate(now, 'YYYY年MM月DD日 HH:mm:ss')).toBe('2024年05月20日 12:00:00')
})

test('long prices get commas', () => {
  expect([999.994, 1000, 1234567.5, -12800].map(formatGroupedPrice)).toEqual([
    '999.99',
    '1,000',
    '1,234,567.5',
    '-12,800',
  ])
})

test.each([
  ['上海市', '上海市', '浦东新区', '上海市浦东新区龙阳路1号'],
  ['广东省', '东莞市', '东莞市', '广东省东莞市龙阳路1号'],
  ['浙江省', '杭州市', '西湖区', '浙江省杭州市西湖区龙阳路1号'],
])('%s, %s, %s: %s', (province, city, district, place) =>
  expect(formatPlace([province, city, district, '龙阳路1号'])).toBe(place),
)
