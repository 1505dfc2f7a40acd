import { computed } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { pageKeyOf, visitKey } from './page-key'

let isStepping = false
let ownStep: Event | undefined

// Registered before any page listens, so that their listeners can ask.
window.addEventListener('popstate', event => {
  if (isStepping) ownStep = event
  isStepping = false
})

/** Whether a step in history came from a layer's `close`, not from the reader's back key. */
export const isClosingLayer = (event: Event) => event === ownStep

/** A layer that is open while the address's hash holds its key, so that the phone's back key closes it. */
export function useHashLayer(key: string) {
  const route = useRoute()
  const router = useRouter()
  const isOpen = computed(() => route.hash.includes(key))

  function open() {
    // A layer under this one stays open.
    if (!isOpen.value)
      router.push({ query: route.query, hash: (route.hash || '#') + key, state: { visit: visitKey() } })
  }
  function close() {
    // A second tap before the step has ended would leave the page.
    if (!isOpen.value || isStepping) return
    const before: unknown = history.state?.back
    // Before a layer that came with the page's own address stands another page.
    isStepping = typeof before === 'string' && pageKeyOf(router.resolve(before)) === pageKeyOf(route)
    if (isStepping) router.back()
    else router.replace({ query: route.query, hash: '' })
  }
  return { isOpen, open, close }
}
