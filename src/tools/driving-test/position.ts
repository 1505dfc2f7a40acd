import { inTime } from '@/frame/in-time'
import { lastPosition, lookUpPosition } from '@/frame/places'
import { read } from '@/frame/server'

const patience = 5000

/** Where the reader is, for the school's distance. Never rejects: a failed look-up gives what coordinates it carries. */
export async function findPosition(): Promise<{ lat?: read.Id; lng?: read.Id }> {
  try {
    await inTime(lookUpPosition(), undefined, patience)
    return lastPosition()
  } catch (failure) {
    const { lat, lng, lon } = read.record(failure)
    return { lat: read.asSent(lat), lng: read.asSent(lng || lon) }
  }
}
