/*
 * Pins the price, badge, chip and share texts made from vehicle data, above all what becomes of
 * zero and empty prices.
 */
import { expect, test } from 'vitest'
import { formatPriceRange } from '@/frame/format'
import { readModel } from './vehicle-model'
import { attributeChips, saleBadge, sharedModel, versionPrice } from './vehicle-texts'

// A zero end drops out and equal ends collapse into one, but an empty minimum hides the whole
// range.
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

// `Number('')` and `Number('0.00')` are both 0, so either gives the text for no quote.
test.each([
  ['12800.00', '￥12800'],
  ['0.0', '暂无报价'],
  ['0.00', '暂无报价'],
  ['', '暂无报价'],
])('a version for "%s" costs %s', (goodPrice, shown) => expect(versionPrice({ goodPrice })).toBe(shown))

test('badges and chips follow the kind of vehicle', () => {
  expect([0, 1, 2, 3].map(saleBadge)).toEqual(['停售', undefined, '即将上市', '大陆未引进'])
  const vehicle = {
    goodVoltage: '',
    goodBatteryType: '锂电池',
    goodEndurance: '120km',
    goodVolume: '250cc',
    goodCylinder: '单缸',
    goodCoolDown: '水冷',
  }
  // The empty voltage is filtered out, which leaves two chips.
  expect(attributeChips(vehicle, true)).toEqual(['锂电池', '120km'])
  expect(attributeChips(vehicle, false)).toEqual(['250cc', '单缸', '水冷'])
})

test.each([
  [{ goodPrice: '12800', maxPrice: '15800.00' }, '12800元'],
  [{ goodPrice: '', maxPrice: '15800.00' }, '15800.00元'],
  [{ goodPrice: '', maxPrice: '0.00' }, '暂无'],
])('a model with the prices %j is shared for %s', (prices, price) => {
  // `goodPrice` goes before `maxPrice`, and either is printed unformatted, so "15800.00" keeps its
  // decimals.
  const { title, desc } = sharedModel(readModel({ brandName: '北野', goodName: '巡山250', ...prices }))
  expect([title, desc]).toEqual(['北野 巡山250看上去还不错哦！——Velorn', `北野 巡山250 详情介绍！售价${price}`])
})
