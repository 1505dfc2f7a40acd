/*
 * Covers how an answer's title is written and read back, and what floors are called.
 */
import { expect, it } from 'vitest'
import { answeredBy, answerTitle, floorLabel, readComment } from './comment'

// The second name is captured as "阿布#1" and cut at its first "#". In the last case an ordinary
// title is present, so the reply's own fields don't count and nobody is answered.
it.each([
  ['a title', { title: '[auther]12#阿布[/auther]路上\n小心' }, { name: '阿布', text: '路上\n小心' }],
  ['a name with a mark in it', { title: '[auther]12#阿布#1[/auther]好' }, { name: '阿布', text: '好' }],
  ['fields of its own', { realityAuther: '阿布', realityContent: '好' }, { name: '阿布', text: '好' }],
  ['nothing', { title: '普通标题', realityAuther: '阿布' }, undefined],
])('tells by %s who a reply answers', (_, reply, answered) => expect(answeredBy(readComment(reply))).toEqual(answered))

it('titles an answer so that it can be read again', () => {
  const title = answerTitle(readComment({ autherid: 12, auther: '阿布', message: '好' }))
  expect(title).toBe('[auther]12#阿布[/auther]好')
  expect(answeredBy(readComment({ title }))).toEqual({ name: '阿布', text: '好' })
})

// Floors 2 to 4 have names only in the unfiltered list; elsewhere the number stands, as in "3#".
it.each([
  [1, '1#', '1#'],
  [2, '沙发', '2#'],
  [3, '板凳', '3#'],
  [4, '地板', '4#'],
  [5, '5#', '5#'],
])('calls floor %i "%s", and "%s" among the author\'s own', (floor, label, filtered) =>
  expect([floorLabel(floor, false), floorLabel(floor, true)]).toEqual([label, filtered]),
)
