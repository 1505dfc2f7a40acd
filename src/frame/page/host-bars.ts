import { nextTick, ref, toValue, watch, type MaybeRefOrGetter } from 'vue'
import { AppCall } from '../host'
import type { TitleBarButton } from '../host/operations/page-frame'
import { readStored, store } from '../session'
import { untilPageIsMounted } from '../start/page-change'
import { whilePageOpen } from './page-life'

type RightButton = Pick<TitleBarButton, 'title' | 'link'> & Partial<TitleBarButton>

export interface HostBars {
  /** False hides the host's title bar, for a page that draws its own. True shows it. */
  hostBar?: MaybeRefOrGetter<boolean | undefined>
  /** The colour of the status bar's text: light over a dark page top. */
  statusBar?: MaybeRefOrGetter<'dark' | 'light' | undefined>
  /** A button at the right of the host's title bar. */
  rightButton?: MaybeRefOrGetter<RightButton | undefined>
  /** The duration event (a D_ id): the host measures how long the page is shown. */
  duration?: MaybeRefOrGetter<string | { eId: string; eventContent: string } | undefined>
}

/** Hosts on iOS miss what a page says while its web view is still opening. */
export const hostIsReadyAfter = () => (window.isAndroid || window.isHarmonyos ? 0 : 150)

/**
 * How often a phone has shown this document again as it was left for another one, such as one of the other entry. The host
 * still has what that one has told it.
 */
export const documentReturns = ref(0)
window.addEventListener('pageshow', ({ persisted }) => persisted && documentReturns.value++)

/**
 * A part of the host's look that pages and their layers claim; the newest claim counts. It is put back only
 * when the next page has had its turn, so that it doesn't flicker between two pages that want the same.
 */
function sharedLook<Value>(key: string, apply: (value: Value) => void, putBack: (last: unknown) => unknown) {
  const claims = new Set<{ value: Value }>()
  let applied: { value?: unknown } | undefined

  function settle() {
    const newest = [...claims].pop()
    if (newest === applied) return
    if (newest) apply(newest.value)
    else if (applied) putBack(applied.value)
    applied = newest
    store(sessionStorage, key, newest ?? {})
  }
  // The other document may have left a look of its own with the host.
  watch(documentReturns, () => {
    const last = readStored(sessionStorage, key)
    applied = 'value' in last ? last : undefined
    settle()
  })

  return function claim(value: Value) {
    const own = { value }
    claims.add(own)
    settle()
    return () => {
      claims.delete(own)
      nextTick(untilPageIsMounted).then(settle)
    }
  }
}

let repetition = 0

const claimHostBar = sharedLook<boolean>(
  'hostBar',
  shown => {
    clearTimeout(repetition)
    AppCall.setHeadState(shown)
    if (hostIsReadyAfter()) repetition = window.setTimeout(() => AppCall.setHeadState(shown), hostIsReadyAfter())
  },
  wasShown => {
    clearTimeout(repetition)
    if (!wasShown) AppCall.setHeadState(true)
  },
)

const claimStatusBar = sharedLook<'dark' | 'light'>(
  'statusBar',
  colour => AppCall.changeStatusBarColor({ type: colour === 'light' ? 2 : 1 }),
  colour => colour === 'light' && AppCall.changeStatusBarColor({ type: 1 }),
)

const claimRightButton = sharedLook<RightButton>(
  'rightButton',
  button => AppCall.navigationRightArea({ imgIcon: '', eventId: '', needLogin: '0', showStatus: true, ...button }),
  () => AppCall.navigationRightArea({ showStatus: false }),
)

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

export function useHostBars({ hostBar, statusBar, rightButton, duration }: HostBars) {
  useHostSetting(hostBar, claimHostBar)
  useHostSetting(statusBar, claimStatusBar)
  useHostSetting(rightButton, claimRightButton)
  useHostSetting(duration, event => {
    AppCall.postDurationTack({ type: 'update', ...(typeof event === 'string' ? { eId: event } : event) })
    return () => AppCall.postDurationTack({ type: 'close', eId: '' })
  })
}
