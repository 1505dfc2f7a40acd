import { lastPosition, loadLocationService } from '@/frame/places'
import { read } from '@/frame/server'
import { ownSession, readStored } from '@/frame/session'

/** Asked for where nothing is known. */
export const usualArea = '上海市'

/** The pages on which riders pick an area, and those of dealers, who have one. */
const pickers = /\/(dealer|province|city-list)/

/** From model to model the area stays. */
let settled = ''

/** The area whose prices and dealers the rider wants, when that is known without a look-up. */
export function knownArea() {
  const cameFrom = localStorage.getItem('returnPage') ?? ''
  const picked = readStored(ownSession, 'distributor')
  if (pickers.test(cameFrom) && Object.keys(picked).length)
    settled = read.text(picked.cityName) || read.text(picked.provinceName) || usualArea
  else if (!cameFrom.includes('/vehicle-details/')) settled = ''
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
