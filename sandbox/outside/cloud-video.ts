import { element } from '../host/element'

/** The player of videos in the cloud: draws a still frame with the video's id. */
function TCPlayer(elementId: string, { fileID }: { fileID: string }) {
  const frame = element('div', { textContent: `▶ ${fileID}`, className: 'cloud-video' })
  frame.style.cssText =
    'height: 100%; display: flex; align-items: center; justify-content: center; color: #fff; font-size: 14px; background: linear-gradient(#3b2b55, #150f20)'
  document.getElementById(elementId)?.replaceChildren(frame)
}

Object.assign(window, { TCPlayer })
