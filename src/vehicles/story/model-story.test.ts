/*
 * Checks how a story's colour and markup are read, malformed input included.
 */
import { expect, test } from 'vitest'
import { isLight, readStory } from './model-story'

// Missing or malformed colours fall back to #f5f5f5, which is light.
test.each([
  ['#fff', true],
  ['#F5F5F5', true],
  [undefined, true],
  ['#14161c', false],
  ['#e5332c', false],
  ['red;', true],
])('a story on %s has dark text above it: %s', (backColor, light) =>
  expect(isLight(readStory({ backColor }).backColor)).toBe(light),
)

// Markup without text becomes empty, even around a picture.
test.each([
  ['<p>&nbsp;<br></p>', ''],
  ['<p> </p><img src="/a.png">', ''],
  ['<p>出发</p>', '<p>出发</p>'],
])('the words of "%s"', (content, words) => {
  expect(readStory({ introducePartList: [{ content }] }).modules[0].content).toBe(words)
})
