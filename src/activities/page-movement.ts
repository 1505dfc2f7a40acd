import { usePageScroll, whilePageOpen } from '@/frame/page'

/** Reacts when the page's parts may have moved on the screen: on scrolling, and when a picture has got its height. */
export function usePageMovement(react: () => void) {
  usePageScroll(react)
  whilePageOpen(() => {
    document.addEventListener('load', react, true)
    return () => document.removeEventListener('load', react, true)
  })
}
