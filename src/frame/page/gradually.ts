import { computed, ref, watch } from 'vue'
import { whilePageOpen } from './page-life'

/**
 * A cheap phone needs a third of a second for twenty cards, and takes no tap meanwhile. Here rows enter the page
 * a few with each frame: the first screen doesn't wait for the last row.
 */
export function useGradually<Row>(all: () => Row[], atATime: number) {
  const count = ref(atATime)
  const drawn = computed(() => all().slice(0, count.value))
  const isComplete = computed(() => count.value >= all().length)
  /** With room for the next step, so that a row that is put in front pushes none off the page. */
  const drawAll = () => (count.value = all().length + atATime)

  whilePageOpen(() => {
    let frame = 0
    const drawMore = () => (count.value += atATime)
    const stop = watch(
      [count, () => all().length],
      ([shown, total]) => {
        cancelAnimationFrame(frame)
        // The first of the two frames shows what has been drawn so far.
        if (shown < total) frame = requestAnimationFrame(() => (frame = requestAnimationFrame(drawMore)))
        else drawAll()
      },
      { immediate: true },
    )
    return () => {
      stop()
      cancelAnimationFrame(frame)
    }
  })

  return { drawn, isComplete, drawAll }
}
