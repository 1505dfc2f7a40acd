import { isLoggedIn } from '@/frame/session'
import { trackEvent } from '@/frame/tracking'

/** Tracks a tap that needs a login. Without one, an event of its own goes first. */
export function trackLoginAction(eventId: string, params: Parameters<typeof trackEvent>[1]) {
  if (!isLoggedIn()) trackEvent('S_00000000000233', { source: eventId })
  trackEvent(eventId, params)
}
