/*
 * Steps through fake time to see how many rows `useGradually` has drawn.
 */
import { expect, test, vi } from 'vitest'
import { ref } from 'vue'
import { useGradually } from './gradually'
import { openPage } from './trial-page'

test('rows enter in steps, wait while the page is left, and begin again with a new list', async () => {
  vi.useFakeTimers()
  const rows = ref([1, 2, 3, 4, 5, 6, 7])
  const { piece, ...page } = openPage(() => useGradually(() => rows.value, 2))
  const drawnAfter = (time: number) => vi.advanceTimersByTimeAsync(time).then(() => piece.drawn.value)

  expect(await drawnAfter(0)).toEqual([1, 2])
  // A step takes two frames, about 32 ms, so 40 ms hold just one: from 2 rows to 4.
  expect(await drawnAfter(40)).toEqual([1, 2, 3, 4])
  await page.leave()
  expect(await drawnAfter(500)).toHaveLength(4)
  await page.comeBack()
  expect(await drawnAfter(500)).toHaveLength(7)

  // A row that is put in front pushes none off the page.
  rows.value = [8, 7, 6, 5, 4, 3, 2, 1]
  expect(await drawnAfter(0)).toHaveLength(8)
  rows.value = []
  // The watcher must see the empty list, which resets the count to 2; otherwise all three new rows
  // would show at once.
  await drawnAfter(0)
  rows.value = [8, 9, 10]
  expect(await drawnAfter(0)).toEqual([8, 9])
})
