import { openPictures } from '../page/pictures'
import { pictureAddress } from './pictures'

/** For a tap on markup: a picture opens in the viewer, among all those that `which` selects. */
export function viewPicture({ target, currentTarget: markup }: Event, which = 'img') {
  if (!(target instanceof HTMLImageElement && target.matches(which) && markup instanceof Element)) return
  const pictures = [...markup.querySelectorAll('img')].filter(picture => picture.matches(which))
  openPictures(pictures.map(pictureAddress), pictures.indexOf(target))
}
