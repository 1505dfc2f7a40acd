/*
 * Runs raw groups through the reader and the summary, to check which lines each kind of vehicle
 * gets.
 */
import { expect, test } from 'vitest'
import { readAttributeGroup, summaryOf } from './goods-attributes'

const linesOf = (group: object, electric: boolean) =>
  summaryOf(readAttributeGroup(group), electric)?.lines.map(({ label, value }) => label + value)

test('the summary follows the kind of vehicle', () => {
  const basics = {
    groupType: 0,
    simpleAttribute: [{ goodType: '踏板', goodVolume: '', goodBatterySpecification: '72V', goodEndurance: 120 }],
  }
  expect(linesOf(basics, true)).toEqual([
    '车型踏板',
    '能源-',
    '电池规格72V',
    '最大功率(kW)-',
    '整备质量(kg)-',
    '续航里程(km)120',
  ])
  // The value is still 72V: `goodVolume` is empty, so the cell falls through to
  // `goodBatterySpecification`, whatever its label says.
  expect(linesOf(basics, false)?.[2]).toBe('排量(cc)72V')

  const transfer = {
    groupType: '3',
    transfer: [{ goodSpeedMode: '6挡', goodClutchMode: '湿式', goodDriveType: '链条' }],
  }
  expect(linesOf(transfer, true)).toEqual(['传送方式：链条'])
  expect(linesOf(transfer, false)).toEqual(['变速器型式：6挡', '离合器型式：湿式', '传送方式：链条'])
})

// An empty list, a missing one and a type without a block all end in undefined; type 9 does so
// although its list is filled.
test.each([{ groupType: 2, power: [] }, { groupType: 2 }, { groupType: 9, power: [{}] }])(
  'nothing is shown of %o',
  group => {
    expect(linesOf(group, false)).toBeUndefined()
  },
)
