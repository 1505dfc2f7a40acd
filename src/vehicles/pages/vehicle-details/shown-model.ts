import { computed, onMounted, ref, watch } from 'vue'
import { AppCall } from '@/frame/host'
import { useDetail, useLatest } from '@/frame/page'
import { fetchGoodsDetail } from '../../api'
import { knownArea, locateArea } from '../../model/area'
import type { VehicleModel } from '../../vehicle-model'

async function fetchModel(id: string, area: string) {
  const model = await fetchGoodsDetail(id, area)
  return Number(model?.goodId) === Number(id) ? model : undefined
}

/** The app offers what belongs to the model that the page shows. It knows ids as numbers. */
function tellHost({ goodId, goodName, goodPrice, goodPic, isOnSale, brandId, brandName }: VehicleModel) {
  AppCall.carDetail({
    name: goodName,
    id: Number(goodId),
    price: goodPrice,
    goodPic,
    isOnSale,
    brandId: Number(brandId) || '',
    brandName,
  })
  sessionStorage.setItem('currentCarId', String(goodId))
}

/** The model at once, and again with the prices and dealers around the rider as soon as it is known where that is. */
export function useShownModel(id: string) {
  /** Whose prices and dealers are shown; empty until it is known */
  const area = ref(knownArea())
  const isKnown = Boolean(area.value)
  const first = useDetail(() => fetchModel(id, area.value))
  const { content: located } = useDetail(
    async () => (isKnown || !area.value ? undefined : fetchModel(id, area.value)),
    { of: () => area.value },
  )

  const content = computed(() => located.value ?? first.content.value)
  watch(content, model => model && tellHost(model))

  const latest = useLatest()
  onMounted(async () => {
    // Without the location service the model stays as it is.
    if (!isKnown) area.value = await latest(locateArea().catch(() => ''))
  })

  return { ...first, content, area }
}
