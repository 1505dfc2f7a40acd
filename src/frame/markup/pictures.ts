import { blank } from '../ui/blank-picture'

/** No picture is longer, whatever its markup or address says. */
const longestShape = 50

/** A picture's height by its width; none from numbers that can't be right. */
export function soundShape(width: number, height: number) {
  const shape = height / width
  return shape > 0 && shape <= longestShape ? shape : undefined
}

/** The width of a page's text, in rem. */
const textWidth = 3.45

/** Keeps a picture's place until `settle` hears that it has come. */
export function keepPlace(picture: HTMLElement, shape: number, width = textWidth) {
  picture.classList.add('waiting')
  picture.style.setProperty('--place', `${(Math.min(width, textWidth) * shape).toFixed(3)}rem`)
}

/**
 * For `load` and `error` of the pictures in markup, which don't bubble: listen in the capture phase. A calm box takes the
 * place of a lost picture, `data-url` keeps its address.
 */
export function settle({ type, target: picture }: Event) {
  if (!(picture instanceof HTMLImageElement)) return
  if (type === 'error') {
    picture.dataset.url ??= picture.src
    picture.src = blank
  }
  picture.classList.remove('waiting')
  picture.classList.toggle('lost', picture.src === blank)
}

/** Where a picture lies, for the viewer: it asks again for a lost one. */
export const pictureAddress = ({ dataset, src }: HTMLImageElement) => dataset.url ?? src
