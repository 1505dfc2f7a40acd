/*
 * Runs readGoods over plain records and over blocks that carry the goods as JSON, comparing only
 * the fields that a row names.
 */
import { expect, it } from 'vitest'
import { readGoods } from './goods'

/**
 * Fields in the JSON win over the block's own, so img is the picture only where firstImg is
 * missing.
 */
const text = (goods: object) => ({ type: '9', img: '/block.png', content: JSON.stringify(goods) })

// A missing goodsType counts as 1, hence 淘宝 even for the broken text.
it.each([
  [
    'a record',
    { goodsType: 2, img: '/a.png', sellPrice: 239, remitAmount: 0, couponAmount: '30' },
    { source: '京东', picture: '/a.png', listPrice: '239', remitAmount: '', couponAmount: '30' },
  ],
  [
    'the text in a block',
    text({ firstImg: '/a.png', sellPrice: '9.9' }),
    { source: '淘宝', picture: '/a.png', listPrice: '9.9' },
  ],
  [
    'a block whose text is broken',
    { type: '9', img: '/block.png', content: '{' },
    { source: '淘宝', picture: '/block.png', listPrice: '' },
  ],
  [
    "the app's own goods",
    text({ goodsType: 3, sellPrice: 899 }),
    { source: '自营', picture: '/block.png', listPrice: '' },
  ],
  ['goods of another shop', { goodsType: 4, sellPrice: 5 }, { source: '', listPrice: '5' }],
])('reads %s', (_, raw, goods) => expect(readGoods(raw)).toMatchObject(goods))
