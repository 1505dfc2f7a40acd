import { ref, watch } from 'vue'
import { useRouter } from 'vue-router'
import { handOver, onPageLeft } from '@/frame/page'
import { read } from '@/frame/server'

export const mediaTabs = [
  { name: 'private', text: '自媒体' },
  { name: 'public', text: '官方媒体' },
]

const approveCache = handOver('approveCache', stored => ({
  active: read.record(stored).active === 'public' ? 'public' : 'private',
}))

/** The chosen tab outlasts the page, until the reader returns to the list of certifications. */
export function useMediaTab() {
  const { currentRoute } = useRouter()
  const tab = ref(approveCache.peek()?.active ?? 'private')
  watch(tab, active => approveCache.give({ active }))
  onPageLeft(() => currentRoute.value.name === 'certification-list' && approveCache.drop())
  return tab
}
