import { isInLeftPage, whilePageOpen } from './page-life'

/**
 * Delays and intervals that end with the page. Each call gives a function that ends it earlier.
 * What a late answer wants to start after the page was left never runs.
 */
export function usePageTimers() {
  const running = new Set<() => void>()
  let isLeft = isInLeftPage()

  function keep(stop: () => void) {
    if (isLeft) stop()
    else running.add(stop)
    return () => {
      stop()
      running.delete(stop)
    }
  }

  function after(milliseconds: number, run: () => void) {
    const timer = setTimeout(() => {
      end()
      run()
    }, milliseconds)
    const end = keep(() => clearTimeout(timer))
    return end
  }

  function every(milliseconds: number, run: () => void) {
    const timer = setInterval(run, milliseconds)
    return keep(() => clearInterval(timer))
  }

  whilePageOpen(() => {
    isLeft = false
    return () => {
      isLeft = true
      running.forEach(stop => stop())
      running.clear()
    }
  })

  return { after, every }
}
