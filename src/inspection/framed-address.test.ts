/*
 * Checks which addresses pass a list of hosts, and that our own lose their token.
 */
import { expect, test } from 'vitest'
import { framedAddress } from './framed-address'

// Hosts must match whole: a listed name as a prefix or before an @ doesn't count. A path resolves
// to our origin, which needs "self"; "blob:" shares that origin but fails by its protocol.
test.each([
  ['https://partner.example/rpth5/#/?t=1', 'partner.example', true],
  ['http://partner.example/', 'partner.example', false],
  ['https://partner.example.evil.example/', 'partner.example', false],
  ['https://partner.example@evil.example/', 'partner.example', false],
  ['/privacy', 'partner.example', false],
  ['/privacy', 'self', true],
  ['//evil.example/', 'self', false],
  ['javascript:alert(1)', 'self', false],
  [`blob:${location.origin}/5e1f`, 'self', false],
  ['', 'self', false],
])('%s with the hosts %s is shown: %s', (address, hosts, isShown) => {
  expect(Boolean(framedAddress(address, hosts))).toBe(isShown)
})

test('a page of ours gets no login from the address that frames it', () => {
  expect(framedAddress('/order/6?payBox=1&uid=6&token=own', 'self')).toBe(`${location.origin}/order/6?payBox=1&uid=6`)
})
