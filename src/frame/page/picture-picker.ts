import { AppCall } from '../host'
import { compressImage } from '../pictures/compress'
import { useHostAnswer } from './host-answer'
import { whilePageOpen } from './page-life'

/** A picture on its way: a file of the phone, or the data URL that the host's album gave. */
export interface PickedPicture {
  name: string
  data: File | string
}

export interface PickerOptions {
  /** Asks the iOS app by `iosOpenInput`, which gives one picture, instead of `getOSPhotosWithCount`. */
  iosOpenInput?: boolean
}

/** A picked picture as a data URL. Files are compressed; the host's pictures are small already. */
export const dataUrlOf = async ({ data }: PickedPicture, quality?: number) =>
  typeof data === 'string' ? data : compressImage(data, { quality })

/**
 * Lets the reader pick up to `count` pictures: from the host's album on iOS in the app, with the phone's own file
 * chooser everywhere else, which may give more.
 */
export function usePicturePicker({ iosOpenInput = false }: PickerOptions = {}) {
  const expectAnswer = useHostAnswer()
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', hidden: true })
  whilePageOpen(() => {
    // iOS forgets an input that isn't in the document.
    document.body.append(input)
    return () => {
      input.onchange = null
      input.remove()
    }
  })

  function askHost(count: number, receive: (dataUrls: string[]) => void) {
    if (!iosOpenInput) {
      expectAnswer('getOSPhotosWithCountRelease', ({ image }) => receive(image ?? []))
      // Android answers nothing, but learns how many pictures its file chooser may give.
      AppCall.getOSPhotosWithCount({ count })
    } else if (window.isIOS) {
      expectAnswer('iosOpenInputRelease', ({ image }) => receive(image ? [image] : []))
      AppCall.iosOpenInput()
    }
  }

  return function pick(count: number, receive: (pictures: PickedPicture[]) => void) {
    if (window.isClient) {
      askHost(count, dataUrls => receive(dataUrls.map(data => ({ name: '', data }))))
      if (window.isIOS) return
    }
    input.value = ''
    input.multiple = count > 1
    input.onchange = () => receive(Array.from(input.files ?? [], data => ({ name: data.name, data })))
    input.click()
  }
}
