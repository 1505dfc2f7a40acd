/*
 * Checks which tabs an entry gets, on a small catalogue with gaps.
 */
import { expect, test, vi } from 'vitest'
import { groupOf } from './group'

const entry = (id: string, htmlUrl: string, ...relationIds: string[]) => ({
  id,
  name: id,
  date: '',
  htmlUrl,
  relationIds,
})
/**
 * Entry 7 refers to the unknown 99 and to 4, which has no address; both drop out and leave 5, then
 * 3. The entry with the empty id shows that an empty id finds nothing even where one would match.
 */
const catalogue = [
  entry('', '/0'),
  entry('3', '/3'),
  entry('4', ''),
  entry('5', '/5', '3', '5'),
  entry('7', '/7', '5', '99', '4', '3'),
]

test.each([
  ['7', ['5', '3']],
  ['5', ['3', '5']],
  ['3', ['3']],
  ['4', []],
  ['99', []],
  ['', []],
])('the entry %j has the tabs %j', (id, tabs) => {
  // `groupOf` warns about the unknown id 99, which would clutter the test's output.
  vi.spyOn(console, 'warn').mockImplementation(() => {})
  expect(groupOf(id, catalogue).map(({ name }) => name)).toEqual(tabs)
})
