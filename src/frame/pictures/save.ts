import { AppCall } from '../host'
import { toast } from '../ui/toast'

/** Puts a picture into the phone's album; a browser downloads it as a PNG. */
export function savePicture(address: string, fileName: string) {
  if (window.isClient) return void AppCall.saveImg(address)
  const picture = new Image()
  picture.crossOrigin = 'anonymous'
  picture.onerror = () => toast('保存失败')
  picture.onload = () => {
    const canvas = Object.assign(document.createElement('canvas'), { width: picture.width, height: picture.height })
    canvas.getContext('2d')?.drawImage(picture, 0, 0)
    Object.assign(document.createElement('a'), { download: fileName, href: canvas.toDataURL('image/png') }).click()
    toast('保存成功')
  }
  picture.src = address
}
