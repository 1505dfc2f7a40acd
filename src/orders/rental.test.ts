/*
 * Checks which buttons a rental offers by state, days left and view, including their order. The
 * end is counted from now, so 0 days means the last day and -2 a rental already over.
 */
import { expect, test } from 'vitest'
import { openPage } from '@/frame/page/trial-page'
import { useRentalButtons } from './rental'

test.each([
  [123, 2, 'detail', ['returnEarly', 'call']],
  [123, 0, 'detail', ['call']],
  [123, -2, 'card', ['call']],
  [122, 2, 'detail', ['cancel']],
  [122, 2, 'card', []],
  [999, 2, 'card', []],
] as const)('a rental in state %i that ends in %i days offers on its %s %j', (status, days, view, buttons) => {
  const order = { status, endsAt: Date.now() + days * 86_400_000 }
  expect(openPage(() => useRentalButtons(() => order, view)).piece.value).toEqual(buttons)
})
