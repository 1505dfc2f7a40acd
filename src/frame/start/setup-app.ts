/*
 * Gives an app instance its shared components and template globals, and puts two of the same
 * functions on `window`. The two object literals are the source of both sides: `setupApp`
 * registers what they hold at run time, and the `vue` augmentation derives the template types from
 * them, so an entry added there is typed as well.
 */
import type { App } from 'vue'
import { filters, formatDate, formatPassed } from '../format'
import EmptyState from '../page/EmptyState.vue'
import { ACTIVITYMALLURL, ACTIVITYURL, httpClient, RESURL, WAPURL } from '../server'
import { useFrameStore } from '../store'
import { trackError, trackEvent } from '../tracking'
import { messageBox } from '../ui/message-box'
import { toast } from '../ui/toast'
import Loading from '../ui/Loading.vue'
import ZorbelImg from '../ui/ZorbelImg.vue'
import ZorbelVideo from '../ui/ZorbelVideo.vue'

/**
 * The keys are the tag names in templates, so `VGraph` draws EmptyState and `VLoading` draws
 * Loading.
 */
const components = { ZorbelImg, ZorbelVideo, VGraph: EmptyState, VLoading: Loading }

/**
 * Evaluated once, on import: `isIOS` and `isAndroid` must be on `window` before that, and later
 * changes don't reach templates.
 */
const properties = {
  $filters: filters,
  $date: { format: formatDate, formatPassTimeForDetail: formatPassed },
  $toast: toast,
  $messagebox: messageBox,
  $isIOS: window.isIOS,
  $isAndroid: window.isAndroid,
  $http: httpClient,
  RESURL,
  WAPURL,
  ACTIVITYURL,
  ACTIVITYMALLURL,
  $postQzkTrack: trackEvent,
  $postQzkTrackError: trackError,
}

type Components = typeof components
type Properties = typeof properties

declare module 'vue' {
  interface GlobalComponents extends Components {}
  interface ComponentCustomProperties extends Properties {
    $store: ReturnType<typeof useFrameStore>
  }
}

declare global {
  interface Window {
    Toast: typeof toast
    $messagebox: typeof messageBox
  }
}

/**
 * What templates use without importing it: the components and `$filters`. The other names are for programs around this
 * one; pages import the toast, the HTTP client and the like.
 */
export function setupApp(app: App) {
  Object.entries(components).forEach(([name, component]) => app.component(name, component))
  Object.assign(app.config.globalProperties, properties)
  // `start` calls this before it installs Pinia, so the store is looked up at each use. As a plain
  // entry of `properties` it would be created on import.
  Object.defineProperty(app.config.globalProperties, '$store', { get: () => useFrameStore() })
  window.Toast = toast
  window.$messagebox = messageBox
}
