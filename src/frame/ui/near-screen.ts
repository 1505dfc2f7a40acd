/** How far below the screen something is already worth loading. */
const margin = '400px 0px'

const waiting = new Map<Element, () => void>()

function forget(element: Element) {
  waiting.delete(element)
  observer?.unobserve(element)
}

// iOS 12.1 can't tell what is near the screen.
const observer =
  'IntersectionObserver' in window
    ? new IntersectionObserver(
        entries => {
          for (const { isIntersecting, target } of entries) {
            if (!isIntersecting) continue
            waiting.get(target)?.()
            forget(target)
          }
        },
        { rootMargin: margin },
      )
    : undefined

/** Reacts once, when the element comes near the screen. Gives a function that ends the waiting. */
export function whenNearScreen(element: Element, react: () => void) {
  if (observer) {
    waiting.set(element, react)
    observer.observe(element)
  } else {
    react()
  }
  return () => forget(element)
}
