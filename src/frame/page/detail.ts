import { onMounted, ref, shallowRef, watch, type Ref } from 'vue'
import { CallFailure } from '../server'
import { useLatest } from './latest'

/** Why there is nothing to show: an empty-state word, and the server's message when it refused. */
export interface Emptiness {
  word: string
  tip?: string
}

export interface Detail<Content> {
  /** Set once loaded. */
  content: Ref<Content | undefined>
  /** Set when there is nothing to show. With neither, the detail is loading. */
  emptiness: Ref<Emptiness | undefined>
  load: () => Promise<void>
}

export const emptinessOf = (failure: unknown): Emptiness => {
  if (!(failure instanceof CallFailure)) throw failure
  return { word: failure.word, tip: failure.message }
}

interface Options {
  /** Loads anew when this changes; the answer for what it was before is dropped. */
  of?: () => unknown
  /** The word for a successful answer without content. */
  empty?: string
}

/** The one thing that a page is about. */
export function useDetail<Content>(
  fetch: () => Promise<Content | undefined>,
  { of, empty = 'labeldatanone' }: Options = {},
): Detail<Content> {
  const content: Ref<Content | undefined> = ref()
  const emptiness = shallowRef<Emptiness>()
  const latest = useLatest()

  async function load() {
    content.value = emptiness.value = undefined
    try {
      content.value = await latest(fetch())
      if (!content.value) emptiness.value = { word: empty }
    } catch (failure) {
      emptiness.value = emptinessOf(failure)
    }
  }

  onMounted(load)
  if (of) watch(of, load)
  return { content, emptiness, load }
}
