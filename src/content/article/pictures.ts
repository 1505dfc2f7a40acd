import { soundShape } from '@/frame/markup/pictures'
import { record, text } from '@/frame/server/read'
import { element } from './element'

/** The markup may name a picture by its id. Of several with the same id the last one counts. */
export const addressOf = (written: string, pictures: { id: string; url: string }[]) =>
  pictures.filter(({ id }) => id && id === written).pop()?.url ?? written

/** Addresses end in their picture's size, so that it can have its place before it has loaded. Gives height by width. */
export function shapeOf(address: string) {
  const [, width, height] = /\?_(\d+)_(\d+)$/.exec(address.split('&')[0]) ?? []
  return soundShape(Number(width), Number(height))
}

/** Closes the gap below a picture that joins the next one. */
export function joinNext(picture: HTMLElement) {
  const box = picture.parentElement
  if (!box || text(record(picture.getAttribute('data')).seamlessFlag) !== '1') return
  box.classList.add('seamless')
  box.style.marginBottom = box.style.paddingBottom = '0'
}

export function addCaption(picture: HTMLElement) {
  const caption = picture.dataset.desc
  if (caption)
    picture.parentElement?.append(
      element('div', 'zorbel-picture-area-desc flex', element('i', ''), element('p', '', caption)),
    )
}

/** All pictures to look at, those of a modification case first. */
export const picturesIn = (article: ParentNode) =>
  ['.zorbel-modify-area', '.zorbel-picture-area'].flatMap(kind => [...article.querySelectorAll<HTMLElement>(kind)])

/** Loads the pictures of an article that stand within a view of this height. */
export function loadPictures(article: ParentNode, viewHeight: number) {
  const { clientWidth } = document.documentElement
  for (const picture of article.querySelectorAll<HTMLImageElement>('.zorbel-picture-area:not([src])')) {
    const { top, right, bottom, left } = picture.getBoundingClientRect()
    if (top < viewHeight && bottom > 0 && left < clientWidth && right > 0) picture.src = picture.dataset.url ?? ''
  }
}
