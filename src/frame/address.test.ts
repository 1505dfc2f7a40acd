/*
 * Pins which parts of an address survive when it is shared, opened, extended or logged. Each use
 * has rules of its own: sharing drops the reader's session, opening drops a login that somebody
 * else wrote in, and logging drops the most. Many rows are near misses that must stay untouched,
 * so a wider pattern in `address.ts` fails here as surely as a narrower one.
 */
import { expect, test } from 'vitest'
import { queryText, safeAddress, withoutSecrets, withoutSession, withQuery } from './address'

// A `uid` goes only when a token or `isMiniLogin` stands beside it; alone it names a person's page
// and stays. Names are compared after decoding, so `%74oken` counts as `token`. An address among
// the values is cleaned too, but one that ends like a file keeps its token, and a value that
// starts like JSON isn't taken for an address.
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

// Only `token` is removed, and only on paths and sites of our own; other sites and files keep
// theirs. In `?token=&%74oken=own` both pairs go, and then the bare "?" as well. Tabs and line
// ends are dropped before the address is judged, which is why a split `javascript:` is still
// refused. A nested address stays as it is until it is opened itself.
test.each([
  ['/mall/detail?id=1', '/mall/detail?id=1'],
  [' https://shop.host/a ', 'https://shop.host/a'],
  ['//shop.host/a', `${location.protocol}//shop.host/a`],
  ['norvala://home', 'norvala://home'],
  ['/order/6?token=own&uid=6&mobile=138&isMiniLogin=true#a', '/order/6?uid=6&mobile=138&isMiniLogin=true#a'],
  ['/order/6?token=&%74oken=own', '/order/6'],
  ['/order/6??token=own&uid=6', '/order/6?uid=6'],
  [`${location.origin}/order/6?uid=6&to\nken=own`, `${location.origin}/order/6?uid=6`],
  ['https://m.velorn.example./order/6?uid=6&token=own', 'https://m.velorn.example./order/6?uid=6'],
  ['https://m.velorn.example/a.apk?e=1&token=AK:sign', 'https://m.velorn.example/a.apk?e=1&token=AK:sign'],
  ['https://shop.host/a?uid=6&token=theirs', 'https://shop.host/a?uid=6&token=theirs'],
  ['/view?url=%2F6%3Ftoken%3Down&text=%22%3Ftoken%3Da%22', '/view?url=%2F6%3Ftoken%3Down&text=%22%3Ftoken%3Da%22'],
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

// Here a token goes at any depth of encoding: `%2574oken` is first read as `%74oken`, then as
// `token`. An "&" before it goes too, while a "?" stays. In JSON only the name is emptied, so the
// text can still be parsed.
test.each([
  ['jumpUrl=%2F6%3Fuid%3D6%26%2574oken%3Down&id=1', 'jumpUrl=%2F6%3Fuid%3D6&id=1'],
  ['jumpUrl=http%3Ahost%2F6%3Fuid%3D6%26token%3Down', 'jumpUrl=http%3Ahost%2F6%3Fuid%3D6'],
  ['jumpUrl=%01http%3A%2F%2Fhost%2F6%3Fto%0Aken%3Down%23top', 'jumpUrl=%01http%3A%2F%2Fhost%2F6%3F%23top'],
  ['jumpUrl=%2Fa%3Furl%3D%252F6%253Ftoken%253Down%26id%3D1', 'jumpUrl=%2Fa%3Furl%3D%252F6%253F%26id%3D1'],
  ['jumpUrl=/6?a%26%25%37%34oken=own;Token=a', 'jumpUrl=/6?a'],
  ['params={"jumpUrl":"http://host/6?id=1&token=own","id":2}', 'params={"jumpUrl":"http://host/6?id=1","id":2}'],
  ['params={"url":"/6\\u003f\\u0074oken=own","token":"own"}', 'params={"url":"/6\\u003f","":"own"}'],
  ['text=看 http://host/6?token=own，好看', 'text=看 http://host/6?，好看'],
])('the app gets no login with a written link: %s', (written, opened) => {
  expect(safeAddress(`norvala://open?${written}`)).toBe(`norvala://open?${opened}`)
})

// A letter or hyphen before `token` makes it another name, and `token:` without a quote is plain
// text. Stray percent signs must not make the decoding fail or change the link.
test.each([
  'garage/1022',
  'open.velorn.example/?_linkid_=7&c=a',
  `open.velorn.example/?jumpUrl=${encodeURIComponent('https://m.host/6?a=%26#b')}&type=%2Fnews%2F&title=%E5%B7%9D%20100%25`,
  'open?text=token: 100% %E5 &mytoken=a&device-token=b&tokens=c&d=%E4%BB%A4token%3De',
])('a link for the app stays as it was written: %s', link => {
  expect(safeAddress(`norvala://${link}`)).toBe(`norvala://${link}`)
})

test('a query is added before the hash, with its values encoded', () => {
  // Page 0 is kept, although it is falsy; only the empty text and `undefined` are left out.
  expect(withQuery('/a', { name: '川 & 藏', page: 0, city: '', from: undefined })).toBe(
    '/a?name=%E5%B7%9D%20%26%20%E8%97%8F&page=0',
  )
  expect(withQuery('/a?id=1#top', { share: 1 })).toBe('/a?id=1&share=1#top')
  expect(withQuery('/a#top', {})).toBe('/a#top')
})

// Vue Router gives an array for a repeated name and null for a name without "=".
test.each([
  ['5', '5'],
  [['5', '6'], '5'],
  [null, ''],
  [undefined, ''],
  [[], ''],
])('a query value of %j reads as %j', (value, text) => {
  expect(queryText(value)).toBe(text)
})

// Marks are tidied after the values are cut: `?code=abc&state=1&id=2&uid=5` first becomes
// `?&&id=2&`, then `?id=2`. Here `uid` goes even without a token. Encoded marks stay, so a nested
// address may keep a lone `%26`.
test.each([
  ['/view?url=https%3A%2F%2Fh%2F%23%2F%3Ft%3Dabc%26n%3D1', '/view?url=https%3A%2F%2Fh%2F%23%2F%3F%26n%3D1'],
  ['/view?url=https://h/%23/?n=1%26t=abc&title=a', '/view?url=https://h/%23/?n=1%26&title=a'],
  ['/empower?code=abc&state=1&id=2&uid=5', '/empower?id=2'],
])('%s is logged as %s', (address, logged) => {
  expect(withoutSecrets(address)).toBe(logged)
})
