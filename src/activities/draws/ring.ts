import { ref } from 'vue'
import { usePageTimers } from '@/frame/page'

/** The cells of the 3 x 3 grid, clockwise from the top left. Ring position 1 is the first of them. */
export const ringCells = [0, 1, 2, 5, 8, 7, 6, 3]
export const ringPositions = ringCells.map((_, index) => index + 1)

/** The milliseconds before each step from position 1 to the target: three laps, each faster than the last, then the rest. */
export const stepsTo = (target: number) =>
  Array.from({ length: 3 * ringCells.length + target - 1 }, (_, step) => 200 - 30 * Math.floor(step / ringCells.length))

/** The light that runs around the ring. `position` is unset until a run starts. */
export function useRingLight() {
  const position = ref<number>()
  const { after } = usePageTimers()
  const pause = (milliseconds: number) => new Promise<void>(resolve => after(milliseconds, resolve))

  /** Resolves 500 ms after the last step, and never when the page is left meanwhile. */
  async function run(steps: number[]) {
    position.value = 1
    for (const milliseconds of steps) {
      await pause(milliseconds)
      position.value = (position.value % ringCells.length) + 1
    }
    await pause(500)
  }

  return { position, run }
}
