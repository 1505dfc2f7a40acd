import { computed, ref, watch } from 'vue'
import { onPageLeft, optional, useDetail } from '@/frame/page'
import { isRefusal, read } from '@/frame/server'
import { toast } from '@/frame/ui/toast'
import { fetchRouteDetail, fetchTravelsHead, fetchTravelsRoutes } from './api'

const cannotBeShown = 604002

/** The leg last shown. The comment list and the writer take it from there, and a reload returns to it. */
const shownKey = 'routeId'

function tellWhyHidden(failure: unknown): never {
  if (isRefusal(failure) && failure.code === cannotBeShown) toast(failure.message)
  throw failure
}

/** Nothing when there are no legs to show. After a lost connection the rest of the page stands without them. */
const loadLegs = (travelsId: string) =>
  fetchTravelsRoutes(travelsId).then(read.nonEmpty, (failure: unknown) => (isRefusal(failure) ? undefined : []))

/** A travelogue with one of its legs selected: at first the one last shown, else `namedLeg`, else the first. */
export function useTravelogue(travelsId: string, namedLeg: string) {
  const travelogue = useDetail(async () => {
    const [head, legs] = await Promise.all([
      optional(fetchTravelsHead(travelsId).catch(tellWhyHidden)),
      loadLegs(travelsId),
    ])
    return legs && { head, legs }
  })

  const chosen = ref(sessionStorage.getItem(shownKey) ?? '')
  const ids = computed(() => travelogue.content.value?.legs.map(({ routeId }) => routeId))
  const routeId = computed(() => {
    // The stored leg may be another travelogue's, which only the list tells.
    if (chosen.value && !ids.value) return ''
    return ids.value?.includes(chosen.value) ? chosen.value : namedLeg || ids.value?.[0] || ''
  })
  const position = computed(() => Math.max(0, ids.value?.indexOf(routeId.value) ?? 0))

  const leg = useDetail(async () => (routeId.value ? fetchRouteDetail(routeId.value) : undefined), {
    of: () => routeId.value,
  })
  watch(leg.content, shown => shown && sessionStorage.setItem(shownKey, routeId.value), { flush: 'sync' })
  onPageLeft(() => sessionStorage.removeItem(shownKey))

  function select(index: number) {
    chosen.value = ids.value?.[index] ?? chosen.value
    window.scrollTo(0, 0)
  }

  return { travelogue, leg, routeId, position, select }
}
