import { callByName } from './server'
import { withoutSecrets } from './address'

type Parameters = Record<string, string | number | boolean | undefined | null>

interface TrackedEvent {
  eventId: string
  params: Parameters
  time: number
}

const errorReport = 'S_00000000000082'
const waiting: TrackedEvent[] = []
let delivery: number | undefined

function deliver() {
  clearTimeout(delivery)
  delivery = undefined
  const events = waiting.splice(0)
  if (events.length) callByName('trackEvent', { events }).catch(() => {})
}

/** Addresses among the parameters go out without the reader's session and other secrets. */
const clean = (params: Parameters) =>
  Object.fromEntries(
    Object.entries(params).map(([name, value]) => [
      name,
      typeof value === 'string' && value.includes('?') ? withoutSecrets(value) : value,
    ]),
  )

/** Hands one event over for delivery. Never fails, so that an action chained on it always runs. */
export async function trackEvent(eventId: string, params: Parameters = {}) {
  waiting.push({ eventId, params: clean(params), time: Date.now() })
  delivery ??= window.setTimeout(deliver, 1000)
}

export const trackError = ({ err }: { err: string }) => trackEvent(errorReport, { err, url: location.href })

document.addEventListener('visibilitychange', () => document.hidden && deliver())
window.addEventListener('pagehide', deliver)
