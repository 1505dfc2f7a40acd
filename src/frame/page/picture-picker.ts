import { AppCall } from '../host'
import { useHostAnswer } from './host-answer'
import { whilePageOpen } from './page-life'

/** A picture on its way: a file of the phone, or the data URL that the host's album gave. */
export interface PickedPicture {
  name: string
  data: File | string
}

/**
 * Lets the reader pick up to `count` pictures: from the host's album on iOS in the app, with the phone's own file
 * chooser everywhere else, which may give more.
 */
export function usePicturePicker() {
  const expectAnswer = useHostAnswer()
  const input = Object.assign(document.createElement('input'), { type: 'file', accept: 'image/*', hidden: true })
  whilePageOpen(() => {
    // iOS forgets an input that isn't in the document.
    document.body.append(input)
    return () => input.remove()
  })

  return function pick(count: number, receive: (pictures: PickedPicture[]) => void) {
    if (window.isClient) {
      expectAnswer('getOSPhotosWithCountRelease', ({ image = [] }) => receive(image.map(data => ({ name: '', data }))))
      // Android answers nothing, but learns how many pictures its file chooser may give.
      AppCall.getOSPhotosWithCount({ count })
      if (window.isIOS) return
    }
    input.value = ''
    input.multiple = count > 1
    input.onchange = () => receive(Array.from(input.files ?? [], data => ({ name: data.name, data })))
    input.click()
  }
}
