import { usePageListener } from './listener'
import { onPageLeft } from './page-life'

/**
 * Scrolls a place to the top of the screen, or `below` pixels under it. It stays there while pictures and lists above
 * it still grow, until the reader scrolls: iOS, unlike Chromium, doesn't hold a place by itself.
 */
export function useScrollTo() {
  let growth: ResizeObserver | undefined
  let scrolledTo = 0
  const release = () => growth?.disconnect()
  usePageListener('scroll', () => Math.abs(window.scrollY - scrolledTo) > 1 && release(), { passive: true })
  onPageLeft(release)

  return function scrollTo(place: Element, below = 0) {
    function stay() {
      window.scrollBy(0, place.getBoundingClientRect().top - below)
      scrolledTo = window.scrollY
    }
    release()
    stay()
    // iOS 12 has none: there the place may still move.
    if (!('ResizeObserver' in window)) return
    growth = new ResizeObserver(stay)
    growth.observe(document.body)
  }
}
