/*
 * Shows the guide 300 ms after the last call and takes it down on a tap or a page change,
 * whichever comes first.
 */
import { h } from 'vue'
import { onPageChange } from '../page/page-life'
import { openLayer } from '../ui/layer'
import CShowwxContent from './CShowwxContent.vue'

let burst: number | undefined

function show() {
  function hide() {
    forget()
    close()
  }
  const forget = onPageChange(hide)
  const close = openLayer(() => h(CShowwxContent, { onClick: hide }))
}

/** A burst of taps shows one layer. */
export function showBrowserGuide() {
  clearTimeout(burst)
  burst = window.setTimeout(show, 300)
}
