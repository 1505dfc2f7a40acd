import { element } from '../host/element'

interface Options {
  vid: string
  client_id: string
}

/** The outside video site's player: draws a still frame with the video's id. */
class Player {
  constructor(elementId: string, { vid }: Options) {
    const frame = element('div', { textContent: `▶ ${vid}` })
    frame.style.cssText =
      'height: 100%; display: flex; align-items: center; justify-content: center; color: #fff; font-size: 14px; background: linear-gradient(#2b3b55, #10151f)'
    document.getElementById(elementId)?.replaceChildren(frame)
  }
}

Object.assign(window, { YKU: { Player } })
