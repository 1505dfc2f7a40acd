/*
 * Pins where a picked id lands: in the empty place, else at the end, without standing twice.
 */
import { expect, test } from 'vitest'
import { addPicked } from './compare-ids'

test.each([
  ['101_000_103', { ids: '101_205_103', place: 1 }],
  ['101_205', { ids: '101_205' }],
  ['205', { ids: '205' }],
  ['1205_12', { ids: '1205_12_205' }],
  ['', { ids: '205' }],
])('picking 205 for "%s"', (ids, result) => expect(addPicked(ids, '205')).toEqual(result))
