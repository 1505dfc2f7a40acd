/*
 * Loads an activity, with the rider's place if the page needs it. The first request waits for the
 * app's answer, but no longer than `patience`, and then goes out without a place. An answer after
 * that lands in `latePlace`, which sets off a second request whose result replaces the first.
 */
import { computed, ref } from 'vue'
import { AppCall } from '@/frame/host'
import { useDetail, useHostAnswer, usePageTimers } from '@/frame/page'
import { read } from '@/frame/server'
import type { DealerActivity } from '../../dealer-activities/dealer-activity'

interface Place {
  latitude: string
  longitude: string
}

const nowhere: Place = { latitude: '', longitude: '' }
const patience = 5000

/** An activity with its distance, for which the app is asked where it is. When that comes late, the activity is asked for again. */
export function useLocatedActivity(
  fetch: (place: Place) => Promise<DealerActivity | undefined>,
  { needsPlace }: { needsPlace: boolean },
) {
  const expectAnswer = useHostAnswer()
  const { after } = usePageTimers()
  const latePlace = ref<Place>()

  const findPlace = () =>
    new Promise<Place>(resolve => {
      let isLate = false
      const stopWaiting = after(patience, () => {
        isLate = true
        resolve(nowhere)
      })
      // Listens before `getLocation` is called, so that the answer finds its listener.
      expectAnswer('getLocationCallback', ({ code, lat, lng }) => {
        stopWaiting()
        const place = read.number(code, NaN) === 0 ? { latitude: String(lat), longitude: String(lng) } : nowhere
        resolve(place)
        // After the timeout the promise is already settled and `resolve` does nothing, so a late
        // place has to travel through this ref.
        if (isLate) latePlace.value = place
      })
      AppCall.getLocation()
    })

  const first = useDetail(async () => fetch(needsPlace ? await findPlace() : nowhere))
  const { content: relocated } = useDetail(async () => latePlace.value && fetch(latePlace.value), {
    of: () => latePlace.value,
  })
  // The first activity stays visible until the second one has arrived.
  return { ...first, content: computed(() => relocated.value ?? first.content.value) }
}
