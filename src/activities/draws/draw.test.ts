/*
 * Tests the draw on the grid from the tap to its end, and how prizes are dealt to the cells. Fake
 * timers replace the clock, so seconds of running light pass at once and can be checked to the
 * millisecond. `openGrid` opens the draw on a trial page with one draw left and a fixed target.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { openPage } from '@/frame/page/trial-page'
import { useGridDraw } from './draw'
import { cellsOf, positionOf, readSweepstakes } from './sweepstakes'

beforeEach(() => void vi.useFakeTimers())
afterEach(() => void vi.useRealTimers())

function openGrid(target: number | undefined) {
  const [send, end] = [vi.fn(async () => 1), vi.fn()]
  return { ...openPage(() => useGridDraw({ drawsLeft: () => 1, send, positionOf: () => target, end })), send, end }
}

// Three laps of eight steps take 8 x 200 + 8 x 170 + 8 x 140 = 4080 ms and end on position 1.
// Position 8 needs seven more steps of 110 ms, which makes 4850.
test.each([
  [1, 4080],
  [8, 4850],
])('the light stops on position %i after %i ms, and the draw ends 500 ms later', async (target, milliseconds) => {
  const { piece, send, end } = openGrid(target)
  piece.start()
  await vi.advanceTimersByTimeAsync(milliseconds - 1)
  expect(piece.lit.value).not.toBe(target)
  // Now 499 ms have passed since the last step: the light stands on the target, the draw is still
  // busy, and a second tap must send nothing.
  await vi.advanceTimersByTimeAsync(500)
  piece.start()
  expect([piece.lit.value, send.mock.calls.length, end.mock.calls.length]).toEqual([target, 1, 0])
  await vi.advanceTimersByTimeAsync(1)
  expect(end).toHaveBeenCalledOnce()
})

test.each([undefined, 9, 1.5])('the target %s ends the draw at once and frees the button', async target => {
  const { piece, end } = openGrid(target)
  // The second round proves that the first one has freed the button.
  for (const draws of [1, 2]) {
    piece.start()
    await vi.advanceTimersByTimeAsync(0)
    expect(end).toHaveBeenCalledTimes(draws)
  }
})

test.each([
  [0, 0],
  [undefined, 1],
])('with %s draws left a tap sends %i', async (drawsLeft, sent) => {
  const send = vi.fn(async () => 1)
  const { piece } = openPage(() =>
    useGridDraw({ drawsLeft: () => drawsLeft, send, positionOf: () => 1, end: () => {} }),
  )
  piece.start()
  expect(send).toHaveBeenCalledTimes(sent)
})

test('a run ends with its page', async () => {
  const { piece, leave, end } = openGrid(3)
  piece.start()
  await vi.advanceTimersByTimeAsync(1000)
  await leave()
  await vi.advanceTimersByTimeAsync(10_000)
  expect(end).not.toHaveBeenCalled()
})

// No prize has position 6, so it is the only free one and the random choice is certain.
test('prizes stand clockwise, and a miss stops on the free cell', () => {
  const prizeList = [1, 2, 3, 4, 5, 7, 8].map(position => ({ position, prizeId: position, activeName: position }))
  const { prizes } = readSweepstakes({ prizeConfigInfo: { prizeList } })
  expect(
    cellsOf(prizes, 3)
      .map(cell => cell.activeName)
      .join(' '),
  ).toBe('1 2 3 8 (剩余3次) 4 7 谢谢惠顾 5')
  expect(positionOf(prizes, 0)).toBe(6)
})
