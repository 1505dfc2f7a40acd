import { expect, test } from 'vitest'
import { formatPriceRange } from '@/frame/format'
import { attributeChips, saleBadge, versionPrice } from './vehicle-texts'

test.each([
  ['9800.00', '12800.00', '9800-12800'],
  ['9800.00', '9800.00', '9800'],
  ['0.00', '12800.50', '12800.5'],
  ['9800.00', '0.00', '9800'],
  ['0.00', '0.00', ''],
  ['', '12800.00', ''],
])('a price range from "%s" to "%s" reads "%s"', (minPrice, maxPrice, shown) => {
  expect(formatPriceRange({ minPrice, maxPrice })).toBe(shown)
})

test.each([['12800.00', '￥12800'], ['0.0', '暂无报价'], ['0.00', '暂无报价'], ['', '暂无报价']])(
  'a version for "%s" costs %s',
  (goodPrice, shown) => expect(versionPrice({ goodPrice })).toBe(shown),
)

test('badges and chips follow the kind of vehicle', () => {
  expect([0, 1, 2, 3].map(saleBadge)).toEqual(['停售', undefined, '即将上市', '大陆未引进'])
  const vehicle = { goodVoltage: '', goodBatteryType: '锂电池', goodEndurance: '120km', goodVolume: '250cc', goodCylinder: '单缸', goodCoolDown: '水冷' }
  expect(attributeChips(vehicle, true)).toEqual(['锂电池', '120km'])
  expect(attributeChips(vehicle, false)).toEqual(['250cc', '单缸', '水冷'])
})
