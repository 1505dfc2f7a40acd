import { computed, onMounted, ref, watch } from 'vue'
import { isAtTop, useCountdown, usePageScroll } from '@/frame/page'
import { hasReadRules, inspectReadList } from './hand-overs'

const readingSeconds = 10

/** A description counts as read once its end has been seen and the reading time is over. */
export function useReading(source: number) {
  const wasRead = hasReadRules(source)
  const hasSeenEnd = ref(false)

  function lookForEnd() {
    hasSeenEnd.value ||= document.documentElement.scrollHeight - window.scrollY - window.innerHeight <= 10
  }
  // The scroll with which a page opens comes when the document may not have its height yet.
  usePageScroll(() => isAtTop() || lookForEnd())
  // A text that fits the screen is never scrolled.
  const { seconds, start } = useCountdown(lookForEnd)
  onMounted(() => wasRead || start(readingSeconds))

  const isRead = computed(() => wasRead || (hasSeenEnd.value && !seconds.value))
  watch(isRead, () => inspectReadList.give([...(inspectReadList.peek() ?? []), source]))
  return { seconds, isRead }
}
