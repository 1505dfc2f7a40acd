/*
 * Pins the tab labels for city and province pairs.
 */
import { expect, test } from 'vitest'
import { checkinTabs } from './checkin-tabs'

// Equal names leave out the province tab. The ending 自治州 isn't among those cut off, so that name
// stays whole.
test.each([
  ['北京市', '北京市', '北京 全国'],
  ['浙江省', '杭州市', '杭州 本省 全国'],
  ['广西壮族自治区', '广西壮族自治区', '广西 全国'],
  ['云南省', '大理白族自治州', '大理白族自治州 本省 全国'],
])('the tabs for %s %s', (provinceName, cityName, labels) => {
  expect(
    checkinTabs({ provinceName, cityName })
      .map(({ text }) => text)
      .join(' '),
  ).toBe(labels)
})
