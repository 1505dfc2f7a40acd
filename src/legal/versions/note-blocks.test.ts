/*
 * Checks how the flat items of a release's notes are grouped into blocks.
 */
import { expect, test } from 'vitest'
import { readNoteBlocks } from './note-blocks'

test('pictures belong to the text before them, and other items are skipped', () => {
  // Picture "a" has no text before it and gets a block with empty markup. The numeric type 3
  // counts like "3", while type 9 and null leave no trace.
  const items = [
    { type: '2', img: 'a' },
    { type: '1', content: '新增' },
    { type: '9' },
    null,
    { type: 3, img: 'b' },
    { type: '2', img: 'c' },
  ]
  expect(readNoteBlocks(JSON.stringify(items))).toEqual([
    { markup: '', pictures: ['a'] },
    { markup: '新增', pictures: ['b', 'c'] },
  ])
  expect(readNoteBlocks('no JSON')).toEqual([])
})
