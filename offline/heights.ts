import { number } from '@/frame/server/read'
import { askHost } from './app-call'
import { wait } from './wait'

/** What the host adds to the title's height. */
const besideTitle = 90

async function report() {
  const title = document.querySelector<HTMLElement>('header .title')
  const { clientHeight } = await askHost(
    {
      action: 'getHeight',
      titleHeight: title && title.offsetHeight + besideTitle,
      contentHeight: document.body.scrollHeight,
    },
    'clientHeight',
  )
  // Twice the host's view: the next screen's pictures load too.
  return number(clientHeight) * 2
}

/** Tells the host how tall the page is, at once and again when it has settled. Gives the height that pictures load for. */
export async function reportHeights() {
  if (window.isClient) wait(50).then(report)
  await wait(1000)
  return window.isClient ? report() : undefined
}
