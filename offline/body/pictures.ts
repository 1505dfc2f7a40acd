import { element } from '@/content/article/element'
import { addCaption, addressOf, joinNext, shapeOf } from '@/content/article/pictures'
import type { Article } from '../article'
import { replaceWhenLost } from '../picture'
import { showPicture } from '../picture-viewer'

const sideRoom = 28

/** The page has its height before any picture has loaded. */
function fitToPage(picture: HTMLImageElement, address: string) {
  const shape = shapeOf(address)
  if (!shape) return
  const width = document.body.clientWidth - sideRoom
  picture.style.width = `${width}px`
  picture.style.height = `${(shape * width).toFixed(2)}px`
}

function prepare(picture: HTMLImageElement, article: Article) {
  // The host has set the addresses already.
  const address = addressOf(picture.getAttribute('src') ?? '', window.isClient ? [] : article.pictures)
  fitToPage(picture, address)
  joinNext(picture)
  picture.dataset.url = address
  picture.alt = ''
  picture.onclick = () => showPicture(address)
  replaceWhenLost(picture, 'information@3x')
  return address
}

const withoutScheme = (address: string) => address.replace(/^.*?:\/\//, '')

/** An article's picture: it loads once the reader comes near. */
export function preparePicture(picture: HTMLImageElement, article: Article) {
  const address = prepare(picture, article)
  picture.removeAttribute('src')
  addCaption(picture)
  const complaints = article.pictures.filter(
    ({ url, negativeWords }) => negativeWords && withoutScheme(url) === withoutScheme(address),
  )
  if (complaints.length) picture.style.border = '1px solid #FF3C08'
  picture.parentElement?.append(...complaints.map(({ negativeWords }) => element('span', 'abnormalTip', negativeWords)))
}

/** A picture of a modification case: it loads at once. */
export const prepareCasePicture = (picture: HTMLImageElement, article: Article) =>
  void (picture.src = prepare(picture, article))
