/*
 * Checks that the server's mark goes before the query, and that "." is searched as plain text, not
 * as a pattern.
 */
import { expect, test } from 'vitest'
import { splitAtHits } from './hits'

test.each([
  ['行者与行者', '行者', ['', '行者', '与行者']],
  ['<span class="isOrange">云</span>驰<b>450</b>', '450', ['', '云', '驰<b>450</b>']],
  ['云驰', '.', ['云驰']],
])('the hits of %s for %s', (text, query, pieces) => {
  expect(splitAtHits(text, query)).toEqual(pieces)
})
