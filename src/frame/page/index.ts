export { useCityPicker } from './city-picker'
export { useCountdown, useDeadline } from './countdown'
export { openCustomerService } from './customer-service'
export { useDebounce } from './debounce'
export { useDetail, useOptionalRows, type Detail } from './detail'
export { default as DetailView } from './DetailView.vue'
export { dial } from './dial'
export { useDraft, useKeptForm } from './draft'
export { closeView, goBack, goTo, openInNewView } from './go-to'
export { useGradually } from './gradually'
export { handOver } from './hand-over'
export { takeOverSession } from './handed-session'
export { useHashLayer } from './hash-layer'
export { useHostAnswer } from './host-answer'
export { lateLayer, latePart } from './late'
export { useLatest } from './latest'
export { isAtTop, usePageListener, usePageScroll } from './listener'
export { underMask } from './loading-mask'
export { retryWhenBack } from './lost'
export {
  askForLogin,
  isOssMode,
  mayAskAgain,
  renewEndedLogin,
  requireApp,
  requireHostLogin,
  requireLogin,
  wasAskedForLogin,
} from './login-gate'
export { onLogin, useHostLogin, useLoginOffer, useLoginOnOpening, useRequiredLogin } from './login-offer'
export { useLongPress } from './long-press'
export { useSubmit, type Submit } from './submit'
export { optional, refusalOr, tellRefusal } from './optional'
export { usePageHead } from './page-head'
export { useQueryChange } from './page-key'
export { onPageLeft, onPageReturn, onUncovered, useVisit, whilePageOpen } from './page-life'
export { createPagedList, usePagedList, type PagedList as PagedListState, type PageRequest } from './paged-list'
export { default as PagedList } from './PagedList.vue'
export { usePictureCollection } from './picture-collection'
export { usePicturePicker } from './picture-picker'
export { openPictures } from './pictures'
export { useScrollLock } from './scroll-lock'
export { holdView, scrollToPlace, showFirstRow } from './scroll-to-place'
export { useTabbedLists } from './tabbed-lists'
export { usePageTimers } from './timers'
