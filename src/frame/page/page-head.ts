import { toValue, watch, type MaybeRefOrGetter } from 'vue'
import { AppCall, type ShareData } from '../host'
import type { TitleBarButton } from '../host/operations/page-frame'
import { useFrameStore } from '../store'
import { trackEvent } from '../tracking'
import { whilePageOpen } from './page-life'

interface PageHead {
  /** Nothing is set while this is empty: a page whose title comes with its content. */
  title?: MaybeRefOrGetter<string | undefined>
  /** What the page shares. While there is nothing, the host's share button is hidden. */
  share?: MaybeRefOrGetter<ShareData | undefined>
  /** The host's share button stays as the host or the previous page left it. */
  keepsShareButton?: boolean
  /** The page event (a P_ id), posted on every visit. */
  event?: string
  eventParams?: MaybeRefOrGetter<Record<string, string | number>>
  /** False hides the host's title bar, for a page that draws its own. True shows it. */
  hostBar?: MaybeRefOrGetter<boolean | undefined>
  /** The colour of the status bar's text: light over a dark page top. */
  statusBar?: MaybeRefOrGetter<'dark' | 'light' | undefined>
  /** A button at the right of the host's title bar. */
  rightButton?: MaybeRefOrGetter<(Pick<TitleBarButton, 'title' | 'link'> & Partial<TitleBarButton>) | undefined>
  /** The duration event (a D_ id): the host measures how long the page is shown. */
  duration?: MaybeRefOrGetter<string | { eId: string; eventContent: string } | undefined>
}

/** Hosts on iOS miss what a page says while its web view is still opening. */
const hostIsReadyAfter = () => (window.isAndroid || window.isHarmonyos ? 0 : 150)

const hidden: ShareData = { show: false }

/** Applies a setting while the page is open and has one, and undoes the last one when it changes or the page is left. */
function useHostSetting<Value>(setting: MaybeRefOrGetter<Value | undefined>, apply: (value: Value) => () => unknown) {
  whilePageOpen(() =>
    watch(
      // Compared as text: a getter builds an equal object each time.
      () => JSON.stringify(toValue(setting)),
      (_, __, onCleanup) => {
        const value = toValue(setting)
        if (value !== undefined) onCleanup(apply(value))
      },
      { immediate: true },
    ),
  )
}

function useHostBars({ hostBar, statusBar, rightButton, duration }: PageHead) {
  useHostSetting(hostBar, shown => {
    AppCall.setHeadState(shown)
    const again = hostIsReadyAfter() && window.setTimeout(() => AppCall.setHeadState(shown), hostIsReadyAfter())
    return () => {
      clearTimeout(again)
      if (!shown) AppCall.setHeadState(true)
    }
  })
  useHostSetting(statusBar, colour => {
    AppCall.changeStatusBarColor({ type: colour === 'light' ? 2 : 1 })
    return () => colour === 'light' && AppCall.changeStatusBarColor({ type: 1 })
  })
  useHostSetting(rightButton, button => {
    AppCall.navigationRightArea({ imgIcon: '', eventId: '', needLogin: '0', showStatus: true, ...button })
    return () => AppCall.navigationRightArea({ showStatus: false })
  })
  useHostSetting(duration, event => {
    AppCall.postDurationTack({ type: 'update', ...(typeof event === 'string' ? { eId: event } : event) })
    return () => AppCall.postDurationTack({ type: 'close', eId: '' })
  })
}

/** What a page sets around itself. All of it ends with the page: nothing late reaches the next one. */
export function usePageHead(head: PageHead) {
  const { title, share, keepsShareButton, event, eventParams } = head
  const store = useFrameStore()
  useHostBars(head)

  function tellHost() {
    if (toValue(title)) AppCall.setTitle(toValue(title))
    if (!keepsShareButton) store.updateShareData(toValue(share) ?? hidden)
  }

  whilePageOpen(() => {
    if (event) trackEvent(event, toValue(eventParams))
    let timer = 0
    const stop = watch(
      [() => toValue(title), () => toValue(share)],
      ([text]) => {
        clearTimeout(timer)
        if (text) document.title = text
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
