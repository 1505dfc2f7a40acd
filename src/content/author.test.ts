/*
 * Pins that readAuthor keeps a numeric follow state and turns text or null into undefined.
 */
import { expect, test } from 'vitest'
import { readAuthor } from './author'

test.each([
  [0, 0],
  [2, 2],
  ['2', undefined],
  [null, undefined],
])('the follow state %j reads as %j', (followType, read) => {
  expect(readAuthor({ followType }).followType).toBe(read)
})
