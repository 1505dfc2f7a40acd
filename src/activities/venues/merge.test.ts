/*
 * Checks how configured blocks are read, merged with the server's offers and tracked. Blocks pass
 * through the real `readBlocks` before merging, so the cases use raw configuration members. Most
 * tables give one expectation for the main venue and one for UGC pages, because the two rule sets
 * differ in time windows and pictures.
 */
import { expect, test } from 'vitest'
import { blockKind, readBlocks } from './block'
import { linkTarget } from './links'
import { mainVenueRules, mergeBlocks, ugcRules } from './merge'

const kinds = { car: blockKind({}, () => ({}), 'list') }
const offer = { carId: '7', goodsId: '', minPrice: 300_000, maxPrice: 0, image: 'server.png', name: '行者' }
/**
 * Months count from 0, so this is midnight on 10 May 2100 in local time, the very moment that some
 * windows below begin or end.
 */
const now = new Date(2100, 4, 10).getTime()

const merged = (block: object, rules = mainVenueRules) =>
  mergeBlocks(readBlocks([{ type: 'car', ...block }], kinds), { list: [offer], now }, rules)

// 'toString' guards the lookup by own keys: a plain `kinds[type]` would find the inherited method.
// The card block with an unreadable list survives, with no cards.
test('unknown and broken blocks are skipped', () => {
  expect(readBlocks([null, 'text', { type: 'toString' }, { type: 'car', list: '{' }], kinds)).toMatchObject([
    { cards: [] },
  ])
})

// Both bounds are exclusive: a window that begins or ends exactly at `now` hides the block. With
// an end alone, the main venue hides the block and UGC pages show it.
test.each([
  [{}, 1, 1],
  [{ beginTime: '2100-05-01 00:00:00', endTime: '2100-05-11 00:00:00' }, 1, 1],
  [{ beginTime: '2100-05-01 00:00:00', endTime: '2100-05-10 00:00:00' }, 0, 0],
  [{ beginTime: '2100-05-10 00:00:00', endTime: '2100-05-11 00:00:00' }, 0, 0],
  [{ endTime: '2100-05-11 00:00:00' }, 0, 1],
])('the window %o leaves %i block in the main venue and %i on UGC pages', (times, main, ugc) => {
  expect([merged(times).length, merged(times, ugcRules).length]).toEqual([main, ugc])
})

// '07' and 7 both match the offer's '7'. A match always brings the server's title; its picture
// needs `syncImg` on UGC pages only, where a card with `syncImg` but no match shows none.
test.each([
  [{ carId: '07' }, 'server.png', 'own.png', '行者'],
  [{ carId: 7, syncImg: '1' }, 'server.png', 'server.png', '行者'],
  [{ carId: 8, syncImg: '1' }, 'own.png', '', '配置名'],
  [{}, 'own.png', 'own.png', '配置名'],
])('the card %o shows %s in the main venue and "%s" on UGC pages', (card, main, ugc, title) => {
  const block = { list: [{ imgUrl: 'own.png', carName: '配置名', ...card }] }
  expect(merged(block)[0].cards).toMatchObject([{ picture: main, title }])
  expect(merged(block, ugcRules)[0].cards).toMatchObject([{ picture: ugc, title }])
})

// In the third link 'garage' decides how the id is cut out, after the last slash, while 'zyDetail'
// still decides the type.
test.each([
  ['/mall/zyDetail?from=1&id=30001', '30001', '商品'],
  ['norvala://garage/1022', '1022', '车库'],
  ['/zyDetail/garage/9', '9', '商品'],
  ['/home', '', ''],
])('the link %s is tracked with its target', (link, id, type) => {
  expect(linkTarget(link)).toEqual({ id, type })
})
