import { whilePageOpen } from './page-life'

/** Listens while the page is open. */
export function usePageListener<Name extends keyof WindowEventMap>(
  name: Name,
  react: (event: WindowEventMap[Name]) => void,
  options: AddEventListenerOptions = {},
) {
  whilePageOpen(() => {
    window.addEventListener(name, react, options)
    return () => window.removeEventListener(name, react, options)
  })
}

/** Reacts to scrolling, of the page or of a part of it, at most once a frame. */
export function usePageScroll(react: () => void) {
  let frame = 0
  usePageListener(
    'scroll',
    () => {
      cancelAnimationFrame(frame)
      frame = requestAnimationFrame(react)
    },
    { passive: true, capture: true },
  )
  whilePageOpen(() => () => cancelAnimationFrame(frame))
}

/** Whether the reader hasn't scrolled yet. Pages open one pixel down, which is 1.14 on some phones. */
export const isAtTop = () => window.scrollY < 2
