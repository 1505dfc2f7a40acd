/*
 * Checks how the slots of a factory campaign are dealt when positions collide, are missing or come
 * as numbers.
 */
import { expect, test } from 'vitest'
import { readFactoryCampaign } from './config'

test('pictures fill the slots that form, carousels and videos leave; a number as position leaves its slot empty', () => {
  const { slots } = readFactoryCampaign({
    factoryConfigInfo: { fileList: Array.from({ length: 120 }, (_, index) => ({ url: `${index}.png` })) },
    signUpConfigInfo: { signUpPosition: 1 },
    carouseList: [{ position: '2' }, { position: '4' }, {}],
    videoList: [{ position: 4 }, { position: '5' }],
  })
  // The number 4 replaces the carousel at "4" and empties that slot, hence 99 of 100.
  const shown = slots.map(slot => (slot.kind === 'picture' ? slot.picture.url : slot.kind))
  expect(shown.slice(0, 6)).toEqual(['0.png', 'form', 'carousel', '1.png', 'video', '2.png'])
  expect(shown).toHaveLength(99)
})
