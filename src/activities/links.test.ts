/*
 * Pins down which addresses count as the app's own: its host and relative paths do, look-alike
 * hosts and a script address naming the host don't.
 */
import { expect, test } from 'vitest'
import { isOwnAddress } from './links'

test.each([
  ['https://m.velorn.example/zt', true],
  ['/details-article/1', true],
  ['https://stranger.example/?from=velorn.example', false],
  ['https://velorn.example.stranger.example/', false],
  ['https://notvelorn.example/', false],
  ['javascript://velorn.example/%0aalert(1)', false],
])('%s is our own: %s', (address, isOwn) => expect(isOwnAddress(address)).toBe(isOwn))
