import { toValue, watch, type MaybeRefOrGetter } from 'vue'
import { AppCall, type ShareData } from '../host'
import { useFrameStore } from '../store'
import { trackEvent } from '../tracking'
import { whilePageOpen } from './page-life'

interface PageHead {
  /** Nothing is set while this is empty: a page whose title comes with its content. */
  title: MaybeRefOrGetter<string>
  /** What the page shares. Without it the host's share button is hidden; `undefined` waits for the content. */
  share?: MaybeRefOrGetter<ShareData | undefined>
  /** The page event (a P_ id), posted on every visit. */
  event?: string
  eventParams?: MaybeRefOrGetter<Record<string, string | number>>
}

/** Hosts on iOS miss what a page says while its web view is still opening. */
const hostIsReadyAfter = () => (window.isAndroid || window.isHarmonyos ? 0 : 150)

const hidden: ShareData = { show: false }

/** Title, share button and page event. All of it ends with the page: nothing late reaches the next one. */
export function usePageHead({ title, share = hidden, event, eventParams }: PageHead) {
  const store = useFrameStore()

  function tellHost() {
    if (toValue(title)) AppCall.setTitle(toValue(title))
    const data = toValue(share)
    if (data) store.updateShareData(data)
  }

  whilePageOpen(() => {
    if (event) trackEvent(event, toValue(eventParams))
    let timer = 0
    const stop = watch(
      [() => toValue(title), () => toValue(share)],
      () => {
        clearTimeout(timer)
        if (toValue(title)) document.title = toValue(title)
        timer = window.setTimeout(tellHost, hostIsReadyAfter())
      },
      { immediate: true, deep: true },
    )
    return () => {
      stop()
      clearTimeout(timer)
      AppCall.dropPendingTitle()
    }
  })
}
