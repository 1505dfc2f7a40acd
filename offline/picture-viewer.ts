import { picturesIn } from '@/content/article/pictures'
import type { ArticlePicture } from '@/frame/host/operations/offline-article'
import { AppCall } from './app-call'

let pictures: ArticlePicture[] = []

/** Notes all pictures of the body with their places, from which the host's viewer lets them grow. */
export function setImgList() {
  pictures = picturesIn(document).map(picture => {
    const { x, y, width, height } = picture.getBoundingClientRect()
    return { src: picture.dataset.url ?? '', desc: picture.dataset.desc, x, y, width, height }
  })
}

/** Opens the host's viewer with all pictures of the body. */
export function showPicture(address: string) {
  if (!pictures.length) setImgList()
  AppCall.articleHtmlAction({
    action: 'showBigImg',
    imgList: pictures,
    index: pictures.findIndex(({ src }) => src === address),
  })
}

/** Opens it with one picture that is none of the body's. */
export const showOnePicture = (src: string) =>
  AppCall.articleHtmlAction({ action: 'showBigImg', imgList: [{ src }], index: 0 })
