import { computed } from 'vue'
import { useRoute, useRouter } from 'vue-router'

/** A hash that begins with the layer's key, so that the phone's back key closes the layer. */
export const layerHash = (key: string) => '#' + key

/** A layer that is open while the address says so. */
export function useHashLayer(key: string) {
  const route = useRoute()
  const router = useRouter()
  const isOpen = computed(() => route.hash.includes(key))

  function open() {
    if (!isOpen.value) router.push({ query: route.query, hash: layerHash(key) })
  }
  function close() {
    if (!isOpen.value) return
    if (history.state?.back) router.back()
    else router.replace({ query: route.query, hash: '' })
  }
  return { isOpen, open, close }
}
