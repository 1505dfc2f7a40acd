import { onUncovered } from '@/frame/page'

/**
 * An order may change in a view that opens over its list. Call the returned function when one opens: `renew` runs when
 * the list shows again.
 */
export function useViewAbove(renew: () => unknown) {
  let isOpen = false
  onUncovered(() => {
    if (isOpen) renew()
    isOpen = false
  })
  return () => void (isOpen = true)
}
