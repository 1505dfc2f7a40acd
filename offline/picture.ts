import { element } from '@/content/article/element'
import { packaged } from '@/frame/ui/packaged'

/** A picture that lies beside the page in the package. */
const fromPackage = (name: string) => `./img/${name}.png`

/** Shows one of the package's pictures when the picture itself can't be had. */
export function replaceWhenLost(picture: HTMLImageElement, name: string) {
  picture.onerror = () => {
    picture.onerror = null
    picture.src = fromPackage(name)
  }
}

/** A picture from the servers; without an address the one of the package. */
export function zorbelImg(className: string, address: string, fallback: string) {
  const picture = element('img', className)
  replaceWhenLost(picture, fallback)
  picture.alt = ''
  picture.src = packaged(address) || fromPackage(fallback)
  return picture
}

/** A picture of the package; nothing without a name. */
export function packagePicture(className: string, name: string | undefined, alt = '') {
  return name ? Object.assign(element('img', className), { src: fromPackage(name), alt }) : ''
}
