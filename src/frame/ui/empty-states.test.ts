/*
 * Checks which caption wins: a known word keeps its own despite a tip, an unknown one yields to
 * the tip or shows itself.
 */
import { expect, test } from 'vitest'
import { emptyStateOf } from './empty-states'

test.each([
  ['labeldatanone', undefined, '暂无数据'],
  ['searchnone', '服务器的话', '没有找到相关内容，换个词试试'],
  ['common', '该内容已被作者删除', '该内容已被作者删除'],
  ['common', '', '获取数据失败'],
  ['活动已结束', undefined, '活动已结束'],
])('"%s" with the tip "%s" reads "%s"', (word, tip, caption) => {
  expect(emptyStateOf(word, tip).caption).toBe(caption)
})
