/*
 * Finds the place for the dealer search once the page is mounted, and leaves it undefined until
 * then. A stored position is used at once; otherwise a notice stands while the position is looked
 * up.
 */
import { onMounted, shallowRef } from 'vue'
import { onPageLeft, useLatest } from '@/frame/page'
import { lastPosition, lookUpPosition } from '@/frame/places'
import { toast } from '@/frame/ui/toast'
import { placeOf, type ReaderPlace } from '../../dealers/dealer-search'

/** Where the rider was last, else where they are now, else Shanghai. */
export function useReaderPlace() {
  const place = shallowRef<ReaderPlace>()
  const latest = useLatest()
  let endNotice = () => {}
  onPageLeft(() => endNotice())

  onMounted(async () => {
    const known = lastPosition()
    if (known.lat && known.lng) return void (place.value = placeOf(known))
    endNotice = toast({ message: '正在定位中', duration: 10_000 })
    const isFound = await latest(
      lookUpPosition().then(
        () => true,
        () => false,
      ),
    )
    endNotice()
    // A found position without province or city means the whole country; after a failed look-up
    // Shanghai fills what is missing.
    place.value = isFound ? placeOf(lastPosition(), true) : placeOf(known)
    if (isFound) return
    toast('定位失败，默认选上海')
    localStorage.removeItem('position')
  })
  return place
}
