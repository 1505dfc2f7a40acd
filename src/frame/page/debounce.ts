import { usePageTimers } from './timers'

/** Runs once calls have paused for a while, with the last call's values. Never after the page is left. */
export function useDebounce<Values extends unknown[]>(run: (...values: Values) => void, milliseconds: number) {
  const { after } = usePageTimers()
  let drop = () => {}

  return (...values: Values) => {
    drop()
    drop = after(milliseconds, () => run(...values))
  }
}
