import { computed, ref, shallowRef, watch } from 'vue'
import { onPageLeft, useDetail, type Detail } from '@/frame/page'
import { ifRefused, isRefusal, read } from '@/frame/server'
import { toast } from '@/frame/ui/toast'
import {
  fetchRouteDetail,
  fetchTravelsHead,
  fetchTravelsRoutes,
  type TravelogueHead,
  type TravelogueLegCard,
} from './api'

const cannotBeShown = 604002
const withoutLegs = 'labeldatanone'

/** The leg last shown. The comment list and the writer take it from there, and a reload returns to it. */
const shownKey = 'routeId'

function tellWhyHidden(failure: unknown): never {
  if (isRefusal(failure) && failure.code === cannotBeShown) toast(failure.message)
  throw failure
}

const loadLegs = (travelsId: string) =>
  fetchTravelsRoutes(travelsId)
    .then(read.nonEmpty)
    .catch(ifRefused(() => undefined))

/** A travelogue with one of its legs selected: at first the one last shown, else `namedLeg`, else the first. */
export function useTravelogue(travelsId: string, namedLeg: string) {
  const ownHead = useDetail(() => fetchTravelsHead(travelsId).catch(tellWhyHidden))
  const list = useDetail(() => loadLegs(travelsId), { empty: withoutLegs })
  /** Empty when the list was lost: the rest of the page stands without it. */
  const legs = computed(
    () => list.content.value ?? (list.emptiness.value && list.emptiness.value.word !== withoutLegs ? [] : undefined),
  )

  const chosen = ref(sessionStorage.getItem(shownKey) ?? '')
  const ids = computed(() => legs.value?.map(({ routeId }) => routeId))
  const routeId = computed(() => {
    // The stored leg may be another travelogue's, which only the list tells.
    if (chosen.value && chosen.value !== namedLeg && !ids.value) return ''
    return ids.value?.includes(chosen.value) ? chosen.value : namedLeg || ids.value?.[0] || ''
  })
  const position = computed(() => Math.max(0, ids.value?.indexOf(routeId.value) ?? 0))

  const leg = useDetail(async () => (routeId.value ? fetchRouteDetail(routeId.value) : undefined), {
    of: () => routeId.value,
  })
  function keepShown() {
    // A late list of legs doesn't lead away from the one that is being read.
    chosen.value = routeId.value
    sessionStorage.setItem(shownKey, routeId.value)
  }
  watch(leg.content, shown => shown && keepShown(), { flush: 'sync' })
  onPageLeft(() => sessionStorage.removeItem(shownKey))

  /** Every leg names its travelogue and the writer too. */
  const head = shallowRef<TravelogueHead>()
  watch([ownHead.content, leg.content], ([own, fromLeg]) => (head.value = own ?? head.value ?? fromLeg))

  /** A leg doesn't wait for the rest. */
  const isReadable = computed(
    () => leg.content.value || (legs.value && (ownHead.content.value || ownHead.emptiness.value)),
  )
  const travelogue: Detail<{ legs?: TravelogueLegCard[] }> = {
    ...list,
    content: computed(() => (isReadable.value ? { legs: legs.value } : undefined)),
    async load() {
      await Promise.all([ownHead.load(), list.load()])
    },
  }

  function select(index: number) {
    chosen.value = ids.value?.[index] ?? chosen.value
    window.scrollTo(0, 0)
  }

  return { travelogue, head, leg, routeId, position, select }
}
