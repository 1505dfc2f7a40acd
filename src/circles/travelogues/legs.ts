/*
 * Numbers a travelogue's legs and builds the address for sharing it.
 */
import { withQuery } from '@/frame/address'
import { pad } from '@/frame/format'
import { webOrigin } from '@/frame/server'

/** "01" for the first leg. */
export const legNumber = (index: number) => pad(index + 1)

/**
 * Encoding keeps an id such as "a/b" in one path segment: "a%2Fb".
 */
export const shareAddress = (travelsId: string, routeId?: string) =>
  withQuery(`${webOrigin}/routeshare/${encodeURIComponent(travelsId)}`, { routeId })
