import { goBack } from '@/frame/page'

/** Listeners that go one step back, once, on a swipe to the right over a third of the screen. */
export function swipeBack() {
  let start = { pageX: 0, pageY: 0 }
  let hasLeft = false

  function touchstart({ touches }: TouchEvent) {
    start = { pageX: touches[0].pageX, pageY: touches[0].pageY }
  }

  function touchmove(event: TouchEvent) {
    const across = event.touches[0].pageX - start.pageX
    const down = event.touches[0].pageY - start.pageY
    if (Math.abs(across) <= Math.abs(down)) return
    if (event.cancelable) event.preventDefault()
    if (hasLeft || across <= document.body.clientWidth / 3) return
    hasLeft = true
    goBack()
  }

  return { touchstart, touchmove }
}
