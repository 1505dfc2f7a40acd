import { computed, ref, shallowRef, watch } from 'vue'
import { onPageLeft, useDetail, type Detail } from '@/frame/page'
import { isRefusal, read } from '@/frame/server'
import { toast } from '@/frame/ui/toast'
import {
  fetchRouteDetail,
  fetchTravelsHead,
  fetchTravelsRoutes,
  type TravelogueHead,
  type TravelogueLegCard,
} from './api'

const cannotBeShown = 604002

/** The leg last shown. The comment list and the writer take it from there, and a reload returns to it. */
const shownKey = 'routeId'

function tellWhyHidden(failure: unknown): never {
  if (isRefusal(failure) && failure.code === cannotBeShown) toast(failure.message)
  throw failure
}

/** Nothing when there are no legs to show, an empty list after a lost connection: the rest of the page stands without it. */
const loadLegs = (travelsId: string) =>
  fetchTravelsRoutes(travelsId).then(read.nonEmpty, (failure: unknown) => (isRefusal(failure) ? undefined : []))

/** A travelogue with one of its legs selected: at first the one last shown, else `namedLeg`, else the first. */
export function useTravelogue(travelsId: string, namedLeg: string) {
  const ownHead = useDetail(() => fetchTravelsHead(travelsId).catch(tellWhyHidden))
  const legs = useDetail(() => loadLegs(travelsId))

  const chosen = ref(sessionStorage.getItem(shownKey) ?? '')
  const ids = computed(() => legs.content.value?.map(({ routeId }) => routeId))
  const routeId = computed(() => {
    // The stored leg may be another travelogue's, which only the list tells.
    if (chosen.value && chosen.value !== namedLeg && !ids.value) return ''
    return ids.value?.includes(chosen.value) ? chosen.value : namedLeg || ids.value?.[0] || ''
  })
  const position = computed(() => Math.max(0, ids.value?.indexOf(routeId.value) ?? 0))

  const leg = useDetail(async () => (routeId.value ? fetchRouteDetail(routeId.value) : undefined), {
    of: () => routeId.value,
  })
  watch(leg.content, shown => shown && sessionStorage.setItem(shownKey, routeId.value), { flush: 'sync' })
  onPageLeft(() => sessionStorage.removeItem(shownKey))

  /** Every leg names its travelogue and the writer too. */
  const head = shallowRef<TravelogueHead>()
  watch([ownHead.content, leg.content], ([own, fromLeg]) => (head.value = own ?? head.value ?? fromLeg))

  /** A leg doesn't wait for the rest. */
  const isReadable = computed(
    () => leg.content.value || (legs.content.value && (ownHead.content.value || ownHead.emptiness.value)),
  )
  const travelogue: Detail<{ legs?: TravelogueLegCard[] }> = {
    ...legs,
    content: computed(() => (isReadable.value ? { legs: legs.content.value } : undefined)),
    async load() {
      await Promise.all([ownHead.load(), legs.load()])
    },
  }

  function select(index: number) {
    chosen.value = ids.value?.[index] ?? chosen.value
    window.scrollTo(0, 0)
  }

  return { travelogue, head, leg, routeId, position, select }
}
