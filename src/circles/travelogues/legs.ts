import { withQuery } from '@/frame/address'
import { webOrigin } from '@/frame/server'

/** "01" for the first leg. */
export const legNumber = (index: number) => String(index + 1).padStart(2, '0')

export const shareAddress = (travelsId: string, routeId?: string) =>
  withQuery(`${webOrigin}/routeshare/${encodeURIComponent(travelsId)}`, { routeId })
