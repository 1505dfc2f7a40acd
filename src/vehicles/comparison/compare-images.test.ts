/*
 * Checks which versions keep or take the two sides when some leave the comparison, and how
 * pictures pair up by tag. The real readers build the fixtures, so numeric ids become text before
 * they are matched.
 */
import { expect, test } from 'vitest'
import { readCompareEntry } from './compare-entry'
import { candidatesFor, pairPictures, readCompareImage, withoutRemoved, type Sides } from './compare-images'

const entries = [5, 123, 12, 7].map(carId => readCompareEntry({ carId }, [String(carId)]))
/**
 * Sides must hold the very objects of `entries`, since `candidatesFor` excludes those on show by
 * identity.
 */
const sidesOf = (...ids: string[]) => ids.map(id => entries.find(({ carId }) => carId === id)) as Sides
const idsOf = (found: Sides | typeof entries) => found.map(entry => entry?.carId)

test.each([
  ['the left one', ['123', '12', '7'], ['12', '123'], ['7']],
  ['the right one', ['5', '12', '7'], ['5', '12'], ['7']],
  ['one that is not on show', ['5', '123', '12'], ['5', '123'], ['12']],
  ['one whose place nobody can take', ['123'], ['5', '123'], []],
])('removing %s', (_, left, shown, candidates) => {
  const sides = withoutRemoved(sidesOf('5', '123'), entries, left)
  expect(idsOf(sides)).toEqual(shown)
  expect(idsOf(candidatesFor(sides, entries, left))).toEqual(candidates)
})

test('pictures of the same thing stand side by side', () => {
  // Version 5 has two pictures of 车头: the later one wins, while the tag keeps its first place. 12
  // is on neither side, so its picture drops out.
  const pictures = [
    [5, '车头', 1],
    [123, '尾灯', 2],
    [123, '车头', 3],
    [5, '仪表', 4],
    [5, '车头', 5],
    [12, '车头', 6],
  ].map(([carId, tag, imgUrl]) => readCompareImage({ carId, tag, imgUrl }))
  const shown = pairPictures(sidesOf('5', '123'), pictures).map(({ tag, pair }) => [
    tag,
    ...pair.map(picture => picture?.imgUrl),
  ])
  expect(shown).toEqual([
    ['车头', '5', '3'],
    ['仪表', '4', undefined],
    ['尾灯', undefined, '2'],
  ])
})
