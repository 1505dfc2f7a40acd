import { expect, test } from 'vitest'
import { queryText, safeAddress, withoutSession, withQuery } from './address'

test.each([
  ['https://m.host/posts/1?token=abc&id=2#reply', 'https://m.host/posts/1?id=2#reply'],
  ['/posts/1?id=2&uid=5&mobile=13800000001', '/posts/1?id=2'],
  ['/posts/1?uid=5&username=rider#reply', '/posts/1#reply'],
  ['/posts/1?Token=abc', '/posts/1'],
  ['/posts/1?mytoken=abc&tokens=2', '/posts/1?mytoken=abc&tokens=2'],
  [
    '/download?url=https%3A%2F%2Fm.host%2Fposts%3Fid%3D2%26token%3Dabc&type=1',
    '/download?url=https%3A%2F%2Fm.host%2Fposts%3Fid%3D2%26&type=1',
  ],
])('%s leaves the page as %s', (address, left) => {
  expect(withoutSession(address)).toBe(left)
})

test.each([
  ['/mall/detail?id=1', '/mall/detail?id=1'],
  [' https://shop.host/a ', 'https://shop.host/a'],
  ['//shop.host/a', `${location.protocol}//shop.host/a`],
  ['norvala://home', 'norvala://home'],
  ['/\\shop.host', ''],
  ['/\t/shop.host/a', `${location.protocol}//shop.host/a`],
  ['javascript:alert(1)', ''],
  ['java\nscript:alert(1)', ''],
  ['data:text/html,<script>', ''],
  ['shop.host/a', ''],
  ['https://', ''],
  ['', ''],
])('%j may be opened as %j', (address, opened) => {
  expect(safeAddress(address)).toBe(opened)
})

test('a query is added before the hash, with its values encoded', () => {
  expect(withQuery('/a', { name: '川 & 藏', page: 0, city: '', from: undefined })).toBe(
    '/a?name=%E5%B7%9D%20%26%20%E8%97%8F&page=0',
  )
  expect(withQuery('/a?id=1#top', { share: 1 })).toBe('/a?id=1&share=1#top')
  expect(withQuery('/a#top', {})).toBe('/a#top')
})

test.each([
  ['5', '5'],
  [['5', '6'], '5'],
  [null, ''],
  [undefined, ''],
  [[], ''],
])('a query value of %j reads as %j', (value, text) => {
  expect(queryText(value)).toBe(text)
})
