import { computed } from 'vue'
import { useRoute, useRouter } from 'vue-router'

const pathOf = (address: unknown) => String(address).split('#')[0]

/** A layer that is open while the address's hash holds its key, so that the phone's back key closes it. */
export function useHashLayer(key: string) {
  const route = useRoute()
  const router = useRouter()
  const isOpen = computed(() => route.hash.includes(key))

  function open() {
    // A layer under this one stays open.
    if (!isOpen.value) router.push({ query: route.query, hash: (route.hash || '#') + key })
  }
  function close() {
    if (!isOpen.value) return
    // Before a layer that came with the page's own address stands another page.
    if (pathOf(history.state?.back) === pathOf(route.fullPath)) router.back()
    else router.replace({ query: route.query, hash: '' })
  }
  return { isOpen, open, close }
}
