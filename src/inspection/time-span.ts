import { computed, ref } from 'vue'
import { onUncovered } from '@/frame/page'

const units = [
  ['天', 86_400],
  ['小时', 3600],
  ['分', 60],
  ['秒', 1],
] as const

/** A span of whole seconds by its two largest units, such as "2小时5分" or "40秒". Empty for none. */
export function timeSpanText(seconds: number) {
  const largest = units.findIndex(([, size]) => seconds >= size)
  if (largest < 0) return ''
  const [[name, size], smaller] = units.slice(largest)
  const rest = smaller ? Math.floor((seconds % size) / smaller[1]) + smaller[0] : ''
  return Math.floor(seconds / size) + name + rest
}

/** How long the rider has waited since a moment in milliseconds, as of the last return to the page. Empty without one. */
export function useWaitingText(since: () => number | undefined) {
  const now = ref(Date.now())
  onUncovered(() => (now.value = Date.now()))
  return computed(() => {
    const span = timeSpanText(Math.floor((now.value - (since() || now.value)) / 1000))
    return span && `已等待${span}`
  })
}
