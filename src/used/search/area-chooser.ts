/*
 * Gathers provinces, their cities and the reader's own place for choosing a search area. Provinces
 * and position load side by side on mounting, cities when `loadCities` is called for a province.
 * When locating fails, a prompt can lead through `askForPermission` back to `locate`.
 */
import { onMounted, reactive, ref } from 'vue'
import { AppCall } from '@/frame/host'
import { optional, requireApp, useHostAnswer } from '@/frame/page'
import { lastPosition, listAreas, lookUpPosition, type AreaNode } from '@/frame/places'
import { bareName } from '../place-names'
import type { SearchArea } from './filters'

/** What the area layer shows. It loads when the page opens and is kept while the layer is closed. */
export function useAreaChooser() {
  const expectAnswer = useHostAnswer()
  const provinces = ref<AreaNode[]>([])
  /** By the province's name */
  const cities = ref<Record<string, AreaNode[] | undefined>>({})
  const here = ref<SearchArea>()
  // True from the start, so that no missing place is reported before the first attempt.
  const isLocating = ref(true)
  const showAuthority = ref(false)

  async function loadProvinces() {
    if (!provinces.value.length) provinces.value = (await optional(listAreas())) ?? []
  }

  async function loadCities({ name, provinceCode }: AreaNode) {
    // A list that is missing or empty is asked for again on the next call.
    if (cities.value[name]?.length) return
    cities.value[name] = await optional(listAreas({ provinceName: bareName(name), provinceCode }))
  }

  async function locate() {
    isLocating.value = true
    try {
      await lookUpPosition()
      const { province, city } = lastPosition()
      // A place without a province, such as a municipality, takes the city's name for both.
      // Without a city there is no place to offer.
      here.value = city ? { provinceName: province || city, cityName: city } : undefined
      showAuthority.value = false
    } catch {
      here.value = undefined
      // Stays hidden once `closePrompt` has left its mark, which lasts as long as the browser
      // tab's session.
      showAuthority.value = !sessionStorage.getItem('showAuthority')
    }
    isLocating.value = false
  }

  function askForPermission() {
    if (!requireApp()) return
    // Registered before the host is asked, so that its answer finds a listener.
    expectAnswer('locationPermissionRelease', answer => {
      // Compared as text, so that 0 and "0" both count as granted.
      if (String(answer) !== '0') return
      showAuthority.value = false
      locate()
    })
    AppCall.setLocationPermission()
  }

  function closePrompt() {
    sessionStorage.setItem('showAuthority', 'true')
    showAuthority.value = false
  }

  onMounted(loadProvinces)
  onMounted(locate)
  return reactive({
    provinces,
    cities,
    here,
    isLocating,
    showAuthority,
    loadProvinces,
    loadCities,
    locate,
    askForPermission,
    closePrompt,
  })
}

export type AreaChooser = ReturnType<typeof useAreaChooser>
