/*
 * Plays the phone's album: viewing and saving a picture show a notice, and requests for pictures
 * are answered with JPEG images drawn on a canvas. Both pickers go through askAndTell, so the page
 * hears only after a choice. Cancelling stands for undefined and tells it nothing.
 */
import { askAndTell, type Operation } from './answers'
import { notice } from './panel'

const colours = ['#4f8edc', '#e58f4a', '#4fae8a', '#9a78c9', '#d9646b']

/** Photos of the phone's album, as data addresses: numbered, so that their order shows. */
const photos = (count: number) =>
  Array.from({ length: count }, (_, index) => {
    const canvas = document.createElement('canvas')
    canvas.width = 600
    canvas.height = 450
    const brush = canvas.getContext('2d')
    if (brush) {
      brush.fillStyle = colours[index % colours.length]
      brush.fillRect(0, 0, 600, 450)
      brush.fillStyle = 'rgba(255, 255, 255, .9)'
      brush.font = '120px sans-serif'
      brush.textAlign = 'center'
      // The y value is the text's baseline: 40 below the middle, 225, it puts the digits about
      // halfway.
      brush.fillText(String(index + 1), 300, 265)
    }
    return canvas.toDataURL('image/jpeg', 0.8)
  })

export const albumOperations = {
  seeImageViewer: (_, { img, index }: { img: { imgOrgUrl: string }[]; index: number }) =>
    notice(`图片 ${index + 1} / ${img.length}`, img[index]?.imgOrgUrl),
  saveImg: (_, address: string) => notice('已保存到相册', address),
  getOSPhotosWithCount(_, { count }: { count: number }) {
    // Android's pages open their own file input.
    if (window.NativeCall) return
    // A request for 9 offers 3 pictures, one for 2 offers 2.
    const some = Math.min(count, 3)
    askAndTell('getOSPhotosWithCountRelease', '相册', { [`选择 ${some} 张`]: { image: photos(some) }, 取消: undefined })
  },
  iosOpenInput: () =>
    askAndTell('iosOpenInputRelease', '相册', { '选择 1 张': { image: photos(1)[0] }, 取消: undefined }),
} satisfies Record<string, Operation>
