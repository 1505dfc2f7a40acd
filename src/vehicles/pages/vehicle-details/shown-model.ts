import { computed, onMounted, ref, watch } from 'vue'
import { AppCall } from '@/frame/host'
import { optional, useDetail, useLatest } from '@/frame/page'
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
  const first = useDetail(() => fetchModel(id, area.value))
  const located = ref<VehicleModel>()
  const latest = useLatest()

  const content = computed(() => located.value ?? first.content.value)
  watch(content, model => model && tellHost(model))

  onMounted(async () => {
    if (area.value) return
    // Without the location service the model stays as it is.
    area.value = await latest(locateArea().catch(() => ''))
    if (area.value) located.value = await latest(optional(fetchModel(id, area.value)))
  })

  return { ...first, content, area }
}
