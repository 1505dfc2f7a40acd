/*
 * Feeds in query values as links hand them over and expects a usable address or an empty string,
 * never an exception.
 */
import { expect, test } from 'vitest'
import { handedAddress } from './handed-address'

// The parsed host must match whole, so a known name as a mere prefix or before an `@` gives
// nothing.
test.each([
  ['https://package.velorn.example/a.apk?c=1&token=AK:sign', 'https://package.velorn.example/a.apk?c=1&token=AK:sign'],
  ['https%3A%2F%2Fpackage.velorn.example%2Fa.apk', 'https://package.velorn.example/a.apk'],
  [`${location.origin}/topic/5?uid=6&%74oken=own`, `${location.origin}/topic/5?uid=6`],
  ['https://package.velorn.example.evil.example/a.apk', ''],
  ['https://package.velorn.example@evil.example/a.apk', ''],
  ['javascript://package.velorn.example/%0Aalert(1)', ''],
  ['https%3A%2F%2Fpackage.velorn.example%2', ''],
  ['100%', ''],
  [undefined, ''],
])('%s gives "%s"', (handed, address) => {
  expect(handedAddress(handed)).toBe(address)
})
