import { CallFailure } from '../server'

interface JpegOptions {
  /** The picture's own size when absent. With one of the two its shape is kept. */
  width?: number
  height?: number
  quality?: number
}

/** On a canvas with more pixels iOS draws nothing. */
const mostPixels = 16_000_000

/** Draws a picture as JPEG and gives its data URL. */
export function toJpeg(
  picture: HTMLImageElement | HTMLCanvasElement,
  { width, height, quality = 0.8 }: JpegOptions = {},
) {
  const own =
    picture instanceof HTMLImageElement ? { width: picture.naturalWidth, height: picture.naturalHeight } : picture
  const wide = width ?? (height ? (own.width * height) / own.height : own.width)
  const high = height ?? (own.height * wide) / own.width
  const scale = Math.min(1, Math.sqrt(mostPixels / (wide * high)))

  const canvas = document.createElement('canvas')
  canvas.width = Math.round(wide * scale)
  canvas.height = Math.round(high * scale)
  const brush = canvas.getContext('2d')
  if (brush) {
    // JPEG turns what is transparent black.
    brush.fillStyle = '#fff'
    brush.fillRect(0, 0, canvas.width, canvas.height)
    brush.drawImage(picture, 0, 0, canvas.width, canvas.height)
  }
  return canvas.toDataURL('image/jpeg', quality)
}

const loadPicture = (address: string) =>
  new Promise<HTMLImageElement>((resolve, reject) => {
    const picture = new Image()
    picture.onload = () => resolve(picture)
    picture.onerror = () => reject(new CallFailure({ msg: '图片加载失败' }, 'common'))
    picture.src = address
  })

/** A picture file as the data URL of a JPEG, small enough to upload. */
export async function compressImage(file: File, options?: JpegOptions): Promise<string> {
  const address = URL.createObjectURL(file)
  try {
    return toJpeg(await loadPicture(address), options)
  } finally {
    URL.revokeObjectURL(address)
  }
}
