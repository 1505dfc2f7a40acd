import { useRoute } from 'vue-router'
import { openAppOrDownload } from '@/frame/open-app'

/** A shared lottery page outside the app is a preview: it has no header, and its controls lead into the app. */
export function useShareMode() {
  const isShareMode = 'share' in useRoute().query && !window.isClient

  /** The action itself, in share mode the open-app prompt. */
  const unlessShared =
    <Values extends unknown[]>(act: (...values: Values) => unknown) =>
    (...values: Values) =>
      void (isShareMode ? openAppOrDownload() : act(...values))

  return { isShareMode, unlessShared }
}
