import { loadPictures } from '@/content/article/pictures'

/** Loads the body's pictures that stand within the view, now and whenever scrolling pauses. The newest view counts. */
export function lazyLoad(viewHeight = document.documentElement.clientHeight) {
  let pause: number | undefined
  document.onscroll = () => {
    clearTimeout(pause)
    pause = window.setTimeout(loadPictures, 50, document, viewHeight)
  }
  loadPictures(document, viewHeight)
}
