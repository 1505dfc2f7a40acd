import { openInNewView } from '@/frame/page'
import type { TrackParams } from '../campaign'

/** What every block reports of a tap. */
export type BlockEvents = { updateTrack: [eventId: string, params: TrackParams] }

/** In a browser the tracking relay has led to the app already. */
export function openVenueLink(link: string) {
  if (link && window.isClient) openInNewView(link)
}

/** What the statistics are told of a link to the mall or to the vehicle library. */
export function linkTarget(link: string) {
  const isGoods = link.includes('zyDetail')
  if (link.includes('garage')) return { id: link.slice(link.lastIndexOf('/') + 1), type: isGoods ? '商品' : '车库' }
  if (!isGoods) return { id: '', type: '' }
  return { id: new URLSearchParams(link.split('?')[1]?.split('#')[0]).get('id') ?? '', type: '商品' }
}

/** Tracks and opens the link of a card or a vehicle picture, if it has one. */
export function followCardLink(
  { name, link }: { name: string; link: string },
  report: (event: 'updateTrack', eventId: string, params: TrackParams) => void,
) {
  if (!link) return
  report('updateTrack', 'A_YYHD0674003838', { name, ...linkTarget(link), url: link })
  openVenueLink(link)
}
