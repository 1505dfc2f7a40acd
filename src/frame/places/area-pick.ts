import { handOver } from '../page/hand-over'
import { record, text } from '../server/read'
import type { AreaQuery } from './areas'

/** What the reader chose on "/province" and "/city-list". The app and other pages may read it, too. */
export const areaPick = handOver('distributor', (stored): AreaQuery => {
  const { provinceName, cityName } = record(stored)
  return { provinceName: text(provinceName), cityName: text(cityName) }
})

/** The choice with which the reader has just come back from there, empty without one; undefined for any other way in. */
export const returnedPick = () =>
  /^\/(province|city-list)\b/.test(localStorage.getItem('returnPage') ?? '') ? (areaPick.peek() ?? {}) : undefined
