/*
 * Tracks that an advert was shown or tapped; both events carry the same two ids under different
 * event ids.
 */
import { trackEvent } from '../tracking'
import type { Advert } from './api'

const report = (eventId: string, { id, advertPlat }: Advert) => trackEvent(eventId, { id, ext_advert_id: advertPlat })

export const reportShown = (advert: Advert) => report('A_10029001582', advert)
export const reportTapped = (advert: Advert) => report('A_10029001583', advert)
