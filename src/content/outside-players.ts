import { loadScript } from '@/frame/load-script'
import { settings } from '@/frame/settings'

interface YoukuOptions {
  styleid: string
  client_id: string
  vid: string
  newPlayer: boolean
  autoplay: boolean
  show_related: boolean
}

declare global {
  interface Window {
    /** The outside video site's player. */
    YKU?: { Player: new (elementId: string, options: YoukuOptions) => unknown }
    /** The player of our own videos in the cloud. */
    TCPlayer?: (elementId: string, options: { fileID: string; appID: string }) => unknown
  }
}

const shortestId = 8

const started = new WeakSet<Element>()
const isWaiting = (place: Element) => !started.has(place) && started.add(place)

/** Starts the outside site's videos in places whose id is "id_" and the video's. */
export async function startYouku(places: Element[]) {
  if (!window.YKU) await loadScript(settings.youkuScript)
  for (const { id } of places.filter(isWaiting)) {
    const vid = id.replace(/^id_/, '')
    if (!window.YKU || vid.length < shortestId) continue
    new window.YKU.Player(id, {
      styleid: '0',
      client_id: settings.youkuClientId,
      vid,
      newPlayer: true,
      autoplay: false,
      show_related: false,
    })
  }
}

/** Starts our own videos. Their places all come with the same id, and with the video's in `data-id`, before a ";". */
async function startCloudVideos(places: HTMLElement[]) {
  if (!window.TCPlayer) {
    await loadScript(settings.cloudVideoStreams)
    document.head.append(
      Object.assign(document.createElement('link'), { rel: 'stylesheet', href: settings.cloudVideoStyle }),
    )
    await loadScript(settings.cloudVideoPlayer)
  }
  places.filter(isWaiting).forEach((place, index) => {
    const [fileID] = (place.dataset.id ?? '').split(';')
    if (!fileID) return
    if (index) place.id += `_${index}`
    window.TCPlayer?.(place.id, { fileID, appID: settings.cloudVideoApp })
  })
}

/** Starts the players that a page's content has places for. Called again, those whose script was lost the first time. */
export function startPlayers(content: ParentNode) {
  const youku = [...content.querySelectorAll('.youkuplayers')]
  const cloud = [...content.querySelectorAll<HTMLElement>('[id=id_video_container]')]
  if (youku.length) startYouku(youku).catch(console.warn)
  if (cloud.length) startCloudVideos(cloud).catch(console.warn)
}
