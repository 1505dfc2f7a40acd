import { onPageLeft } from './page-life'

/** Delays and intervals that end with the page. Each call gives a function that ends it earlier. */
export function usePageTimers() {
  const running = new Set<() => void>()

  function keep(stop: () => void) {
    running.add(stop)
    return () => {
      stop()
      running.delete(stop)
    }
  }

  function after(milliseconds: number, run: () => void) {
    const end = keep(() => clearTimeout(timer))
    const timer = setTimeout(() => {
      end()
      run()
    }, milliseconds)
    return end
  }

  function every(milliseconds: number, run: () => void) {
    const timer = setInterval(run, milliseconds)
    return keep(() => clearInterval(timer))
  }

  onPageLeft(() => {
    running.forEach(stop => stop())
    running.clear()
  })

  return { after, every }
}
