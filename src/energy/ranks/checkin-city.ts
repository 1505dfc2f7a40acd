import { onMounted, ref, shallowRef } from 'vue'
import { formatDate } from '@/frame/format'
import { inTime } from '@/frame/in-time'
import { onLogin, optional, underMask, useCityPicker, useLatest } from '@/frame/page'
import { lookUpPosition } from '@/frame/places'
import { read } from '@/frame/server'
import { ownLocal, readStored, store } from '@/frame/session'
import { trackEvent } from '@/frame/tracking'
import { updateCheckinCity, type CheckinCity } from './api'

const storageKey = 'checkinData'
const today = () => formatDate(Date.now(), 'YYYY-MM-DD')
const lastSwitch = () => readStored(ownLocal, storageKey)
const keepSwitch = (city: unknown) => store(ownLocal, storageKey, { date: today(), city })

/** A failure may still name a city. Without one the server's stored city decides. */
async function locate(): Promise<CheckinCity> {
  const located = lookUpPosition({ needPermission: 1 })
  const { province, provinces, city } = read.record(await inTime(located, undefined).catch(failure => failure))
  return { provinceName: read.text(province || provinces), cityName: read.text(city) }
}

/** The city in whose ranking the reader takes part: the located one, until they choose another. */
export function useCheckinCity() {
  const city = shallowRef<CheckinCity>()
  const hasFailed = ref(false)
  /** A new city counts from the next day on, so the distances to other places mean nothing there yet. */
  const showsDistances = ref(true)
  const isNoticeOpen = ref(false)
  const latest = useLatest()
  /** Unset once the reader has chosen a city. */
  let located: CheckinCity | undefined

  async function send(place: CheckinCity, isChosen: boolean) {
    const currentCity = city.value?.cityName
    if (isChosen && currentCity && currentCity !== place.cityName) {
      trackEvent('S_00000000000178', { currentCity, switchCity: place.cityName, pageId: 'P_50532' })
    }
    const update = optional(updateCheckinCity(place, isChosen))
    // After a login the board is there already.
    const answer = await latest(isChosen || !currentCity ? underMask(update) : update)
    hasFailed.value = !answer?.cityName
    if (!answer?.cityName) return
    if (isChosen || answer.cityName !== currentCity) city.value = answer
    if (!isChosen) return
    showsDistances.value = lastSwitch().city === answer.cityName
    keepSwitch(answer.cityName)
  }

  async function start() {
    located = await latest(underMask(locate()))
    await send(located, false)
  }
  onMounted(start)
  // The reader may take part in another city than the visitor was shown.
  onLogin(() => located && send(located, false))

  function choose(place: CheckinCity) {
    if (!place.cityName) return
    located = undefined
    send(place, true)
  }
  const pickCity = useCityPicker(choose, { isNationwide: false })

  /** The first tap of a day opens the notice, every later one the picker. */
  function switchCity() {
    const last = lastSwitch()
    keepSwitch(last.city || city.value?.cityName)
    isNoticeOpen.value = last.date !== today()
    if (!isNoticeOpen.value) pickCity()
  }

  return { city, hasFailed, showsDistances, isNoticeOpen, start, switchCity }
}
