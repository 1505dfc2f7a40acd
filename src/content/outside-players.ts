import { loadScript } from '@/frame/load-script'
import { retryWhenBack } from '@/frame/page'
import { settings } from '@/frame/settings'
import { element } from './article/element'
import './outside-players.css'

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

interface Player {
  isFor: (place: Element) => boolean
  load: () => Promise<void>
  /** `position` counts the places from 0. */
  start: (place: HTMLElement, position: number) => void
}

const shortestId = 8
const cloudId = 'id_video_container'

/** For videos of the outside site. The id of a place is "id_" and the video's. */
const youku: Player = {
  isFor: ({ id }) => id !== cloudId,
  async load() {
    if (!window.YKU) await loadScript(settings.youkuScript)
  },
  start({ id }) {
    const vid = id.replace(/^id_/, '')
    if (!window.YKU || vid.length < shortestId) return
    new window.YKU.Player(id, {
      styleid: '0',
      client_id: settings.youkuClientId,
      vid,
      newPlayer: true,
      autoplay: false,
      show_related: false,
    })
  },
}

/** For our own videos. Their places all come with the same id, and with the video's in `data-id`, before a ";". */
const cloud: Player = {
  isFor: ({ id }) => id === cloudId,
  async load() {
    if (window.TCPlayer) return
    await loadScript(settings.cloudVideoStreams)
    document.head.append(
      Object.assign(document.createElement('link'), { rel: 'stylesheet', href: settings.cloudVideoStyle }),
    )
    await loadScript(settings.cloudVideoPlayer)
  },
  start(place, position) {
    const [fileID] = (place.dataset.id ?? '').split(';')
    if (!fileID) return
    if (position) place.id += `_${position}`
    window.TCPlayer?.(place.id, { fileID, appID: settings.cloudVideoApp })
  },
}

/** The places for players in an article's markup. */
export const playerPlaces = (content: ParentNode) => [
  ...content.querySelectorAll<HTMLElement>(`.youkuplayers, [id=${cloudId}]`),
]

/** Each place is given once: a second player would take the place of the first. */
function startPlayers(places: HTMLElement[]) {
  for (const { isFor, load, start } of [youku, cloud]) {
    const own = places.filter(isFor)
    const tellLost = () => own.forEach(offerRetry)
    if (own.length)
      load()
        .then(() => own.forEach(start), tellLost)
        .catch(console.warn)
  }
}

function offerRetry(place: HTMLElement) {
  const button = element('button', 'lost-player', '加载失败，点击重试')
  button.onclick = retryLost
  place.append(button)
}

function retryLost() {
  const buttons = [...document.querySelectorAll('.lost-player')]
  const places = buttons.flatMap(({ parentElement }) => parentElement ?? [])
  buttons.forEach(button => button.remove())
  startPlayers(places)
}

/** Gives the function that starts the players of some places. A place whose player is lost says so and takes a tap. */
export function usePlayers() {
  retryWhenBack(retryLost)
  return startPlayers
}
