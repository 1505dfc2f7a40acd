/** Whether a picture stands on the screen, or as far below as the view is taller. */
function isWithin(picture: HTMLElement, viewHeight: number) {
  const { top, right, bottom, left } = picture.getBoundingClientRect()
  return top < viewHeight && bottom > 0 && left < document.documentElement.clientWidth && right > 0
}

/** Loads the body's pictures that stand within the view, now and whenever scrolling pauses. The newest view counts. */
export function lazyLoad(viewHeight = document.documentElement.clientHeight) {
  const loadNear = () => {
    for (const picture of document.querySelectorAll<HTMLImageElement>('.zorbel-picture-area:not([src])')) {
      if (isWithin(picture, viewHeight)) picture.src = picture.dataset.url ?? ''
    }
  }
  let pause: number | undefined
  document.onscroll = () => {
    clearTimeout(pause)
    pause = window.setTimeout(loadNear, 50)
  }
  loadNear()
}
