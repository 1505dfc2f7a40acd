import { usePageListener } from '@/frame/page'

/** Keeps sideways swipes from moving the page. iOS 12 lacks `touch-action: pan-y`. */
export function useVerticalSwipesOnly() {
  let start = { x: 0, y: 0 }
  usePageListener('touchstart', ({ touches }) => (start = { x: touches[0].pageX, y: touches[0].pageY }))
  usePageListener(
    'touchmove',
    event => {
      const { pageX, pageY } = event.touches[0]
      if (event.cancelable && Math.abs(pageX - start.x) > Math.abs(pageY - start.y)) event.preventDefault()
    },
    { passive: false },
  )
}
