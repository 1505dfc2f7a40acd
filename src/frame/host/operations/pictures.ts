import type { Id } from '../../server/read'
import { send } from '../send'
import { wholeAddress } from '../whole-address'

interface ViewedPicture {
  imgOrgUrl: string
  imgUrl: string
  mediaCode?: Id
}

const toView = (picture: ViewedPicture) => ({
  ...picture,
  imgOrgUrl: wholeAddress(picture.imgOrgUrl),
  imgUrl: wholeAddress(picture.imgUrl),
})

export const pictureOperations = {
  seeImageViewer: ({ img, index }: { img: ViewedPicture[]; index: number }) =>
    send('seeImageViewer', { img: img.map(toView), index }),
  /** Saves a picture to the phone's album. */
  saveImg: (address: string) => send('saveImg', wholeAddress(address)),
  /** The album, for up to `count` pictures. iOS answers on `getOSPhotosWithCountRelease`; Android wants a file input. */
  getOSPhotosWithCount: (choice: { count: number }) => send('getOSPhotosWithCount', choice),
  /** One picture, iOS only; answered on `iosOpenInputRelease`. */
  iosOpenInput: () => send('iosOpenInput'),
}
