import { expect, test } from 'vitest'
import { queryText, safeAddress, withoutSecrets, withoutSession, withQuery } from './address'

test.each([
  ['https://m.host/posts/1?token=abc&id=2#reply', 'https://m.host/posts/1?id=2#reply'],
  ['/posts/1?id=2&uid=5&token=abc&mobile=13800000001', '/posts/1?id=2'],
  ['/posts/1?uid=5&username=rider#reply', '/posts/1?uid=5#reply'],
  ['/posts/1?Token=abc', '/posts/1'],
  ['/posts/1?%74oken=abc&u%69d=5', '/posts/1'],
  ['/posts/1?mytoken=abc&tokens=2', '/posts/1?mytoken=abc&tokens=2'],
  [
    '/download?url=https%3A%2F%2Fm.host%2Fposts%3Fid%3D2%26token%3Dabc&type=1',
    '/download?url=https%3A%2F%2Fm.host%2Fposts%3Fid%3D2&type=1',
  ],
  [
    '/download?downUrl=https%3A%2F%2Fm.host%2Fa.apk%3Ftoken%3Dsign',
    '/download?downUrl=https%3A%2F%2Fm.host%2Fa.apk%3Ftoken%3Dsign',
  ],
  ['/notice?detail=%7B%22text%22%3A%22%3Ftoken%3Dabc%22%7D', '/notice?detail=%7B%22text%22%3A%22%3Ftoken%3Dabc%22%7D'],
])('%s leaves the page as %s', (address, left) => {
  expect(withoutSession(address)).toBe(left)
})

test.each([
  ['/mall/detail?id=1', '/mall/detail?id=1'],
  [' https://shop.host/a ', 'https://shop.host/a'],
  ['//shop.host/a', `${location.protocol}//shop.host/a`],
  ['norvala://home', 'norvala://home'],
  ['/order/6?token=own&uid=6&mobile=138&isMiniLogin=true#a', '/order/6?uid=6&mobile=138&isMiniLogin=true#a'],
  ['/order/6?token=&%74oken=own', '/order/6'],
  ['/order/6??token=own&uid=6', '/order/6?uid=6'],
  ['norvala://open?jumpUrl=%2F6%3F%3Ftoken%3Down', 'norvala://open?jumpUrl=%2F6'],
  [`${location.origin}/order/6?uid=6&to\nken=own`, `${location.origin}/order/6?uid=6`],
  ['https://m.velorn.example./order/6?uid=6&token=own', 'https://m.velorn.example./order/6?uid=6'],
  ['https://m.velorn.example/a.apk?e=1&token=AK:sign', 'https://m.velorn.example/a.apk?e=1&token=AK:sign'],
  ['https://shop.host/a?uid=6&token=theirs', 'https://shop.host/a?uid=6&token=theirs'],
  ['/view?url=%2F6%3Ftoken%3Down&text=%22%3Ftoken%3Da%22', '/view?url=%2F6%3Ftoken%3Down&text=%22%3Ftoken%3Da%22'],
  ['norvala://open?jumpUrl=%2F6%3Fuid%3D6%26%2574oken%3Down&id=1', 'norvala://open?jumpUrl=%2F6%3Fuid%3D6&id=1'],
  [
    'norvala://a.apk?jumpUrl=https%3A%2F%2Fshop.host%3Ftoken%3Da',
    'norvala://a.apk?jumpUrl=https%3A%2F%2Fshop.host%3Ftoken%3Da',
  ],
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

test.each([
  ['/view?url=https%3A%2F%2Fh%2F%23%2F%3Ft%3Dabc%26n%3D1', '/view?url=https%3A%2F%2Fh%2F%23%2F%3F%26n%3D1'],
  ['/view?url=https://h/%23/?n=1%26t=abc&title=a', '/view?url=https://h/%23/?n=1%26&title=a'],
  ['/empower?code=abc&state=1&id=2&uid=5', '/empower?id=2'],
])('%s is logged as %s', (address, logged) => {
  expect(withoutSecrets(address)).toBe(logged)
})
