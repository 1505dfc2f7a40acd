/*
 * Checks the reader of fixed documents on single blocks, on the filling of values, and on the text
 * files found under `/src`. The first two groups compare by `toMatchObject`, so properties left
 * out of an expectation, such as `badge`, aren't checked.
 */
import { expect, test } from 'vitest'
import { settings } from '@/frame/settings'
import { readDocument } from './notation'

test.each([
  ['## 1、总则', { kind: 'chapter', pieces: [{ text: '1、总则' }] }],
  ['Q2 怎样加满？', { kind: 'question', badge: 'Q2', pieces: [{ text: '怎样加满？' }] }],
  ['  2.1 甲\\\n  乙', { kind: 'paragraph', pieces: [{ text: '\u2002\u20022.1 甲\n\u2002\u2002乙' }] }],
  ['*甲 *乙，**丙**', { pieces: [{ text: '*甲 *乙，' }, { text: '丙', bold: true }] }],
  ['-- [热线](tel:{servicePhone})', { kind: 'closing', pieces: [{ address: `tel:${settings.servicePhone}` }] }],
  ['| 定价 |\n| 等级 | 价格 |\n| 白银 | 1元 |', { caption: '定价', header: ['等级', '价格'], rows: [['白银', '1元']] }],
  ['| 等级 | 价格 |\r\n| 白银 | 1元 |', { caption: undefined, header: ['等级', '价格'], rows: [['白银', '1元']] }],
])('%j is read as one block', (source, block) => {
  // The added line breaks must yield no block of their own: `toMatchObject` also compares the
  // length of an array, and one block is expected.
  expect(readDocument(`\n${source}\n\n`)).toMatchObject([block])
})

test('a value is never read as notation, and is encoded inside an address', () => {
  // The value looks like bold text, a link and a mark at once. A second pass over filled text
  // would change it.
  const name = '**[a](javascript:b)**&{mapKey}'
  expect(readDocument('{name}[清单](/list?name={name})', { name })).toMatchObject([
    { pieces: [{ text: name }, { text: '清单', address: `/list?name=${encodeURIComponent(name)}` }] },
  ])
})

test('no document of any area has an unknown mark or unclosed bold text', () => {
  const texts = import.meta.glob<string>('/src/**/texts/*.txt', { query: '?raw', import: 'default', eager: true })
  // A pattern that matches no file would let the loop pass without checking anything.
  expect(Object.keys(texts)).not.toEqual([])
  for (const [file, source] of Object.entries(texts)) {
    const read = JSON.stringify(readDocument(source, { name: 'Velorn', subject: '公司' }))
    // `fill` leaves an unknown mark in its braces and an unpaired `**` stays in the text, so both
    // survive into the JSON, table cells included.
    expect(read.match(/\{\w+\}|\*\*/g), file).toBeNull()
  }
})
