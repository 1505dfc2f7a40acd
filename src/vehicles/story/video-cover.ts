import { inTime } from '@/frame/in-time'

/** The very first frame is often black. */
const moment = 0.1

function jumpTo(video: HTMLVideoElement, time: number) {
  try {
    video.currentTime = time
  } catch {
    // Some web views can't jump yet when they have just learned how long the video is.
    requestAnimationFrame(() => (video.currentTime = time))
  }
}

function draw(video: HTMLVideoElement) {
  const canvas = document.createElement('canvas')
  canvas.width = video.videoWidth || 320
  canvas.height = video.videoHeight || 180
  canvas.getContext('2d')?.drawImage(video, 0, 0, canvas.width, canvas.height)
  return canvas.toDataURL('image/jpeg', 0.8)
}

/** A picture from the beginning of a video, as a data URL. Rejects when none can be taken. */
export async function coverOf(address: string): Promise<string> {
  const video = Object.assign(document.createElement('video'), {
    muted: true,
    playsInline: true,
    crossOrigin: 'anonymous',
    preload: 'metadata',
  })
  const seeked = new Promise((resolve, reject) => {
    video.onloadedmetadata = () => jumpTo(video, moment)
    video.onseeked = resolve
    video.onerror = reject
  })
  video.src = address
  try {
    await inTime(seeked, new Error('视频封面超时'))
    return draw(video)
  } finally {
    video.removeAttribute('src')
    video.load()
  }
}
