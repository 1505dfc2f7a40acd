import { h } from 'vue'
import { openLayer } from '../ui/layer'
import CShowwxContent from './CShowwxContent.vue'

let burst: number | undefined

function show() {
  const close = openLayer(() => h(CShowwxContent, { onClick: () => close() }))
}

/** A burst of taps shows one layer. */
export function showBrowserGuide() {
  clearTimeout(burst)
  burst = window.setTimeout(show, 300)
}
