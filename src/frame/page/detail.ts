import { computed, onBeforeMount, ref, shallowRef, watch, type Ref } from 'vue'
import { CallFailure, isUnanswered } from '../server'
import { emptinessOf, tellFailedRefresh, type Emptiness } from './emptiness'
import { useNewest, watchSubmits } from './latest'
import { onLogin } from './login-offer'
import { retryWhenBack, tellFound } from './lost'

export interface Detail<Content> {
  /** Set once loaded. */
  content: Ref<Content | undefined>
  /** Set when there is nothing to show. With neither, the detail is loading. */
  emptiness: Ref<Emptiness | undefined>
  /** Starts over with the placeholder. Never rejects. */
  load: () => Promise<void>
  /** Loads again while the content stays on the page. Never rejects. */
  refresh: () => Promise<void>
  /** The same silently, also after a refusal: for a return to the page, or a deadline that has passed. */
  refreshSilently: () => Promise<unknown>
}

interface Options {
  /** Loads anew when this changes; the answer for what it was before is dropped. */
  of?: () => unknown
  /** The word for a successful answer without content. */
  empty?: string
  /** The page can do without it: nobody hears of a refresh that failed. */
  optional?: boolean
  /** Tells of a failure in words of its own. A retry that nobody asked for is silent. */
  tell?: (failure: CallFailure) => unknown
  /** The call changes something on the server: only the reader and a login repeat it. */
  changes?: boolean
  /** Content that a login in place must leave alone, such as a quiz with its answers. */
  outlastsLogin?: boolean
}

const textOf = (content: unknown) =>
  JSON.stringify(content, (_, value: unknown) => (value instanceof Map ? [...value] : value))

/**
 * The one thing that a page is about. After a login in place it loads again; an answer that equals the visitor's
 * replaces nothing, so that nothing that hangs on it starts over.
 */
export function useDetail<Content>(
  fetch: () => Promise<Content | undefined>,
  { of, empty = 'labeldatanone', optional = false, tell, changes = false, outlastsLogin = false }: Options = {},
): Detail<Content> {
  const content: Ref<Content | undefined> = ref()
  const emptiness = shallowRef<Emptiness>()
  const markNewest = useNewest()
  let isLost = false
  let isAsking = false

  /** Gives the failure while content stays on the page. What nobody asked for is silent, and leaves equal content. */
  async function take(isSilent: boolean): Promise<unknown> {
    isAsking = true
    const isOvertaken = watchSubmits()
    const call = fetch()
    const isNewest = markNewest(call)
    try {
      const loaded = await call
      if (!isNewest()) return
      // It would put back what the reader has just changed.
      if (isSilent && content.value && !changes && isOvertaken()) return take(true)
      isAsking = false
      if (!isSilent || textOf(loaded) !== textOf(content.value)) content.value = loaded
      emptiness.value = loaded ? undefined : { word: empty }
      if (isLost) {
        isLost = false
        tellFound()
      }
    } catch (failure) {
      if (!isNewest()) return
      isAsking = false
      isLost = isUnanswered(failure)
      if (!isSilent && failure instanceof CallFailure) tell?.(failure)
      if (!content.value) emptiness.value = emptinessOf(failure)
      else return failure
    }
  }

  async function refresh() {
    const failure = await take(false)
    if (failure && !optional && !tell) tellFailedRefresh(failure)
  }

  async function load() {
    content.value = emptiness.value = undefined
    await take(false)
  }

  // The call is on its way while the page is drawn.
  onBeforeMount(load)
  if (of) watch(of, load)
  onLogin(() => {
    if (!content.value) return load()
    return outlastsLogin || take(true)
  })
  if (!changes) retryWhenBack(() => isLost && !isAsking && take(true))
  // The first answer may still be on its way.
  const refreshSilently = async () => (content.value ?? emptiness.value) === undefined || take(true)
  return { content, emptiness, load, refresh, refreshSilently }
}

/** Rows that the page can do without: unset while they are awaited, none when they can't be had. */
export function useOptionalRows<Row>(fetch: () => Promise<Row[]>) {
  const { content, emptiness, refresh } = useDetail(fetch, { optional: true })
  return { rows: computed(() => content.value ?? (emptiness.value && [])), refresh }
}
