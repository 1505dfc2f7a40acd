import { createApp } from 'vue'
import CShowwxContent from './CShowwxContent.vue'

let burst: number | undefined

const show = () => createApp(CShowwxContent).mount(document.body.appendChild(document.createElement('div')))

/** A burst of taps shows one layer. */
export function showBrowserGuide() {
  clearTimeout(burst)
  burst = window.setTimeout(show, 300)
}
