import { record } from '@/frame/server/read'
import type { Article } from '../article'
import { showPicture } from '../picture-viewer'
import { element } from './element'

const sideRoom = 28

const isSeamless = (picture: HTMLImageElement) => record(picture.getAttribute('data')).seamlessFlag === '1'

/** In a browser the markup may name a picture by its id. */
function addressOf(picture: HTMLImageElement, { pictures }: Article) {
  const written = picture.getAttribute('src') ?? ''
  const named = window.isClient ? [] : pictures.filter(({ id }) => id && id === written)
  return named.length ? named[named.length - 1].url : written
}

/** The address tells the picture's size, so that the page has its height before any picture has loaded. */
function fitToPage(picture: HTMLImageElement, address: string) {
  const [, width, height] = /\?_(\d+)_(\d+)$/.exec(address.split('&')[0]) ?? []
  if (!Number(width)) return
  const shownWidth = document.body.clientWidth - sideRoom
  picture.style.width = `${shownWidth}px`
  picture.style.height = `${(Number(height) / Number(width) * shownWidth).toFixed(2)}px`
}

function prepare(picture: HTMLImageElement, article: Article) {
  const address = addressOf(picture, article)
  fitToPage(picture, address)
  picture.dataset.url = address
  picture.onclick = () => showPicture(address)
  picture.onerror = () => {
    picture.onerror = null
    picture.src = './img/information@3x.png'
  }
  return address
}

const withoutScheme = (address: string) => address.replace(/^.*?:\/\//, '')

/** An article's picture: it loads once the reader comes near. */
export function preparePicture(picture: HTMLImageElement, article: Article) {
  const address = prepare(picture, article)
  picture.removeAttribute('src')
  const box = picture.parentElement
  if (!box) return
  if (isSeamless(picture)) box.style.paddingBottom = '0'

  const caption = picture.dataset.desc
  if (caption) box.append(element('div', 'zorbel-picture-area-desc flex', element('i', ''), element('p', '', caption)))

  const complaints = article.pictures.filter(({ url, negativeWords }) => negativeWords && withoutScheme(url) === withoutScheme(address))
  if (complaints.length) picture.style.border = '1px solid #FF3C08'
  box.append(...complaints.map(({ negativeWords }) => element('span', 'abnormalTip', negativeWords)))
}

/** A picture of a modification case: it loads at once. */
export function prepareCasePicture(picture: HTMLImageElement, article: Article) {
  picture.src = prepare(picture, article)
  if (isSeamless(picture) && picture.parentElement) picture.parentElement.style.marginBottom = '0'
}
