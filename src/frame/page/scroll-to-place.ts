import { onPageChange } from './page-life'

let release = () => {}

/**
 * Scrolls a place to the top of the screen, or `below` pixels under it. It stays there while pictures and lists above
 * it still grow, until the reader scrolls: iOS, unlike Chromium, doesn't hold a place by itself.
 */
export function scrollToPlace(place: Element, below = 0) {
  let scrolledTo = 0
  function stay() {
    if (!place.getClientRects().length) return release()
    place.scrollIntoView()
    if (below) window.scrollBy(0, place.getBoundingClientRect().top - below)
    scrolledTo = window.scrollY
  }

  /** What happens inside a layer that scrolls itself doesn't depend on the page behind it. */
  function heedScroll({ target }: Event) {
    const isOwn = target === document && Math.abs(window.scrollY - scrolledTo) <= 1
    if (!isOwn && target instanceof Node && target.contains(place)) release()
  }

  release()
  stay()
  // iOS 12 has none: there the place may still move.
  if (!('ResizeObserver' in window)) return
  const growth = new ResizeObserver(stay)
  growth.observe(document.body)
  window.addEventListener('scroll', heedScroll, true)
  const forget = onPageChange(() => release())
  release = () => {
    growth.disconnect()
    window.removeEventListener('scroll', heedScroll, true)
    forget()
  }
}

/** Another tab or order starts at its first row, right below the bar that stays at the top. */
export function showFirstRow(bar?: Element | null) {
  const rows = bar?.nextElementSibling
  if (!bar || !rows) return
  const hidden = bar.getBoundingClientRect().bottom - rows.getBoundingClientRect().top
  if (hidden > 0) window.scrollBy(0, -hidden)
}

/** What the reader looks at stays where it is while something appears above it, until they scroll. */
export function holdView() {
  const seen = document.elementFromPoint(window.innerWidth / 2, window.innerHeight / 2)
  if (seen && window.scrollY) scrollToPlace(seen, seen.getBoundingClientRect().top)
}
