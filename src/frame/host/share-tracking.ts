import type { ShareData } from './operations/sharing'

/** What the host's statistics want to know of a share: the page event, and the kind and id of what is shared. */
export const shareTracking = (pageId: string, kind?: string, id?: string | number): ShareData => ({
  eventId: 'S_00000000000116',
  pageId,
  reality_type: kind,
  reality_id: id,
})
