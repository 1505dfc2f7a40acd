/*
 * Checks the complaint for each kind of correction by changing single fields of an otherwise
 * untouched one.
 */
import { expect, test } from 'vitest'
import type { ShopCorrection } from './api'
import { complaintAbout } from './error-types'

const loaded = { shopId: '1', shopLocation: '龙阳路1号', shopTel: '', shopName: '老店', shopType: '2,5' }
/**
 * Has no `errorTel`, so category 2 counts as unchanged until a row adds one or a new `shopTel`.
 */
const untouched = { ...loaded, uid: 1, module: 1, category: 1, repeatShopId: '', shopImage: '', remark: '' }
const unchanged = '您并未对内容进行任何更改'

// A new shop name under category 1 still gives `unchanged`, because only the chosen category's
// fields count. Category 7 has no checks and passes.
test.each<[Partial<ShopCorrection>, string]>([
  [{ category: 1, shopLocation: '' }, '请输入地址'],
  [{ category: 1, shopName: '新店' }, unchanged],
  [{ category: 2 }, unchanged],
  [{ category: 2, errorTel: '021-1' }, ''],
  [{ category: 2, shopTel: '021-2' }, ''],
  [{ category: 3, shopName: '' }, '请输入商铺名'],
  [{ category: 3 }, unchanged],
  [{ category: 4, shopType: '' }, '请选择商铺类型'],
  [{ category: 4 }, unchanged],
  [{ category: 7 }, ''],
  [{ category: 9 }, '请选择重复商铺'],
])('a correction with %o gives "%s"', (changes, complaint) => {
  expect(complaintAbout({ ...untouched, ...changes }, loaded)).toBe(complaint)
})
