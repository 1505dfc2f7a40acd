/*
 * Pins down what the readers make of loose server values, with the reader picked by name in each
 * table row. Missing or malformed input gives an empty value: '', 0, {} or [].
 */
import { expect, test } from 'vitest'
import * as read from './read'

/**
 * Months count from 0, so 4 is May. Local time on both sides lets these rows pass in any zone.
 */
const local = (...parts: [number, number, number, number, number, number]) => new Date(...parts).getTime()

// For cents, 1.005 * 100 is 100.49999999999999 in binary; toFixed(4) makes it 100.5000, which
// rounds to 101.
test.each<[reader: 'text' | 'id' | 'number' | 'cents' | 'flag' | 'time' | 'record', value: unknown, clean: unknown]>([
  ['text', 12, '12'],
  ['text', null, ''],
  ['text', { id: 1 }, ''],
  ['id', 12, 12],
  ['id', '12', '12'],
  ['id', 0, ''],
  ['id', '0', ''],
  ['id', undefined, ''],
  ['number', '12.5', 12.5],
  ['number', '', 0],
  ['number', 'many', 0],
  ['number', NaN, 0],
  ['cents', '69.90', 6990],
  ['cents', 1.005, 101],
  ['cents', null, 0],
  ['flag', '1', true],
  ['flag', 'true', true],
  ['flag', '0', false],
  ['flag', 2, false],
  ['time', 1_700_000_000, 1_700_000_000_000],
  ['time', '1700000000000', 1_700_000_000_000],
  ['time', '2024-05-02 08:09:10', local(2024, 4, 2, 8, 9, 10)],
  ['time', '2024-05-02T08:09:10.000', local(2024, 4, 2, 8, 9, 10)],
  ['time', '2024-05-02T08:09:10.000+0800', Date.UTC(2024, 4, 2, 0, 9, 10)],
  ['time', '2024-05-02T08:09:10Z', Date.UTC(2024, 4, 2, 8, 9, 10)],
  ['time', '', 0],
  ['time', 'soon', 0],
  ['time', 1e21, 0],
  ['record', '{"id":1}', { id: 1 }],
  ['record', '{"id":', {}],
  ['record', [1], {}],
  ['record', null, {}],
])('%s reads %j as %j', (reader, value, clean) => {
  expect(read[reader](value)).toEqual(clean)
})

test('a list reads row by row, also from JSON text, and is empty when missing', () => {
  expect(read.list('["1",2]', value => read.number(value))).toEqual([1, 2])
  expect(read.list(undefined, read.number)).toEqual([])
  // Numbers joined by a comma aren't JSON, so they read as missing.
  expect(read.list('1,2', read.number)).toEqual([])
})
