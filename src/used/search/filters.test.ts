/*
 * Checks the way from a page's address over the filters to the server's query, and from slider
 * knobs to a range and its label.
 */
import { expect, test } from 'vitest'
import { filtersFromQuery, nearestSort, searchQuery, smartSort } from './filters'
import { priceScale, rangeLabel, rangeOf } from './range'

// An empty address ends up with the newest first, not with the sort passed in; that one stays for
// a keyword, brand or price. "-2" gives an empty minimum and 2 × 10000 as maximum, while "cheap"
// has no readable end and adds no price keys. The last row shows a keyword winning over a brand,
// with its "&" escaped.
test.each([
  [{}, 'orderBy=edit_time&orderType=2&brandIds=&keyword=&'],
  [{ type: 'type', content: '5', name: '里程最少' }, 'orderBy=mileage&orderType=1&brandIds=&keyword=&'],
  [{ type: 'price', content: '-2' }, 'orderBy=&orderType=&minPrice=&maxPrice=20000&brandIds=&keyword=&'],
  [{ type: 'price', content: '8-' }, 'orderBy=&orderType=&minPrice=80000&maxPrice=&brandIds=&keyword=&'],
  [{ type: 'price', content: '0-0.5' }, 'orderBy=&orderType=&minPrice=0&maxPrice=5000&brandIds=&keyword=&'],
  [{ type: 'price', content: 'cheap' }, 'orderBy=&orderType=&brandIds=&keyword=&'],
  [{ type: 'screen', name: '7' }, 'orderBy=&orderType=&brandIds=7&keyword=&'],
  [{ keyword: 'a&page=9', type: 'screen', name: '7' }, 'orderBy=&orderType=&brandIds=&keyword=a%26page%3D9&'],
])('the address %j searches with %s', (query, expected) => {
  expect(searchQuery(filtersFromQuery(query, smartSort), {})).toBe(expected)
})

// The nearest sort has no entry among the sort orders, so the position goes out instead. A mileage
// of "-1" sends just its upper end, as an open mileage end is left out.
test('all filters go out in the order that the server expects', () => {
  const filters = {
    sort: nearestSort,
    price: { name: '1-2万', value: '1-2' },
    area: { provinceName: '江苏省', cityName: '苏州市' },
    brandIds: ['3', '5'],
    mileage: '-1',
    keyword: '',
  }
  // Decoded to keep the expected text readable; the real query has the names and the comma
  // escaped.
  expect(decodeURIComponent(searchQuery(filters, { lat: 31.2, lng: 121.5 }))).toBe(
    'selfLat=31.2&selfLon=121.5&orderType=1&minPrice=10000&maxPrice=20000&ownerCity=苏州市&ownerProvince=江苏省&brandIds=3,5&maxMileage=10000&keyword=&',
  )
})

// A left knob at 0 and a right knob at the scale's top of 10 both leave their end open.
test.each([
  [0, 10, '-', '价格不限'],
  [0, 2, '-2', '2万以下'],
  [8, 10, '8-', '8万以上'],
  [0.5, 1, '0.5-1', '0.5-1万'],
])('knobs at %d and %d give the range %s, labelled %s', (left, right, range, label) => {
  expect(rangeOf({ left, right }, priceScale)).toBe(range)
  expect(rangeLabel(range, priceScale)).toBe(label)
})
