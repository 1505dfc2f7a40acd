/*
 * Asks the location service for positions and addresses, and answers undefined when a lookup
 * fails, so callers handle one empty case.
 */
import { lastPosition, loadLocationService, lookUpPosition } from '@/frame/places'

/** Where the rider is; nothing when that can't be found out. */
export async function ownPosition() {
  try {
    await lookUpPosition()
    const { lat, lng } = lastPosition()
    // A coordinate of 0 counts as not found too.
    return lat && lng ? { lat, lng } : undefined
  } catch {
    return undefined
  }
}

export const positionOfCity = (cityName: string) =>
  loadLocationService(true)
    .then(service => service.getLonAndLat(cityName))
    .catch(() => undefined)

/**
 * The service takes the longitude first.
 */
export const addressAt = ({ lat, lng }: { lat: number; lng: number }) =>
  loadLocationService(true)
    .then(service => service.getAddressByLocation(lng, lat))
    .catch(() => undefined)
