import { lastPosition, loadLocationService } from '@/frame/places'
import { returnedPick } from '@/frame/places/area-pick'

/** Asked for where nothing is known. */
export const usualArea = '上海市'

/** From model to model the area stays. */
let settled = ''

/** The area whose prices and dealers the rider wants, when that is known without a look-up. */
export function knownArea() {
  const pick = returnedPick()
  if (pick) settled = pick.cityName || pick.provinceName || settled
  else if (!localStorage.getItem('returnPage')?.includes('/vehicle-details/')) settled = ''
  return settled
}

/** The area where the rider is. Without the location service there is none. */
export async function locateArea() {
  const service = await loadLocationService()
  const isFound = await service.getLocation().then(
    () => true,
    () => false,
  )
  const { city, province } = lastPosition()
  return (settled = (isFound && (city || province)) || usualArea)
}
