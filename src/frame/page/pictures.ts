import { AppCall } from '../host'
import { useFrameStore, type ViewerPicture } from '../store'

/** Opens pictures to swipe through: the host's viewer in the app, the page's own in a browser. */
export function openPictures(pictures: ViewerPicture[], index = 0) {
  const records = pictures.map(picture => (typeof picture === 'string' ? { imgUrl: picture } : picture))
  if (window.isClient) {
    AppCall.seeImageViewer({ img: records.map(({ imgUrl, imgOrgUrl = imgUrl }) => ({ imgOrgUrl, imgUrl })), index })
  } else {
    useFrameStore().updateSwipe({ img: records.map(({ imgUrl }) => imgUrl), index, status: true })
  }
}
