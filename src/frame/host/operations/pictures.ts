import { send } from '../send'

export const pictureOperations = {
  seeImageViewer: (viewer: { img: { imgOrgUrl: string; imgUrl: string; mediaCode?: string }[]; index: number }) =>
    send('seeImageViewer', viewer),
  /** Saves a picture to the phone's album. */
  saveImg: (address: string) => send('saveImg', address),
  /** The album, for up to `count` pictures. iOS answers on `getOSPhotosWithCountRelease`; Android wants a file input. */
  getOSPhotosWithCount: (choice: { count: number }) => send('getOSPhotosWithCount', choice),
  /** One picture, iOS only; answered on `iosOpenInputRelease`. */
  iosOpenInput: () => send('iosOpenInput'),
}
