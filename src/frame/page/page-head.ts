import { toValue, watch, type MaybeRefOrGetter } from 'vue'
import { AppCall, type ShareData } from '../host'
import { useFrameStore } from '../store'
import { trackEvent } from '../tracking'
import { documentReturns, hostIsReadyAfter, useHostBars, type HostBars } from './host-bars'
import { whilePageOpen } from './page-life'

interface PageHead extends HostBars {
  /** Nothing is set while this is empty: a page whose title comes with its content. */
  title?: MaybeRefOrGetter<string | undefined>
  /** The browser's title, where it isn't `title`; an empty one leaves it as it is. The host never hears of it. */
  documentTitle?: string
  /** What the page shares. While there is nothing, the host's share button is hidden. */
  share?: MaybeRefOrGetter<ShareData | undefined>
  /** The host's share button stays as the host or the previous page left it. */
  keepsShareButton?: boolean
  /** The page event (a P_ id), posted on every visit, or once there is one. */
  event?: MaybeRefOrGetter<string | undefined>
  eventParams?: MaybeRefOrGetter<Record<string, string | number>>
}

const hidden: ShareData = { show: false }

/** What a page sets around itself. All of it ends with the page: nothing late reaches the next one. */
export function usePageHead(head: PageHead) {
  const { title, documentTitle, share, keepsShareButton, event, eventParams } = head
  const store = useFrameStore()
  useHostBars(head)

  function tellHost() {
    if (toValue(title)) AppCall.setTitle(toValue(title))
    if (!keepsShareButton) store.updateShareData(toValue(share) ?? hidden)
  }

  whilePageOpen(() => {
    const stopEvent = watch(
      () => toValue(event),
      id => id && trackEvent(id, toValue(eventParams)),
      { immediate: true },
    )
    let timer = 0
    const stop = watch(
      [() => documentTitle ?? toValue(title), () => toValue(title), () => toValue(share), documentReturns],
      ([text]) => {
        clearTimeout(timer)
        if (text) document.title = text
        timer = window.setTimeout(tellHost, hostIsReadyAfter())
      },
      { immediate: true, deep: true },
    )
    return () => {
      stopEvent()
      stop()
      clearTimeout(timer)
      AppCall.dropPendingTitle()
    }
  })
}
