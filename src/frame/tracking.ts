import { withoutSecrets } from './address'
import { callByName, pathByName } from './server'
import { toApiAddress } from './server/bases'
import { storedToken } from './session/storage'

type Parameters = Record<string, string | number | boolean | undefined | null>

interface TrackedEvent {
  eventId: string
  params: Parameters
  time: number
}

const call = 'trackEvent'
const errorReport = 'S_00000000000082'
const waiting: TrackedEvent[] = []
let delivery: number | undefined

/**
 * An ordinary request ends with the page, at another origin even before it is sent. `keepalive` helps where a web view
 * has it; Chromium before 81 refuses it at another origin.
 */
function post(events: TrackedEvent[]): Promise<unknown> {
  const token = storedToken()
  const lasting = fetch(toApiAddress(pathByName(call)), {
    method: 'POST',
    headers: { 'Content-Type': 'application/json', ...(token && { token }) },
    body: JSON.stringify({ events }),
    keepalive: true,
  })
  return lasting.catch(() => callByName(call, { events }))
}

/** Sends what waits. Also called before the host closes the view. */
export function deliverEvents() {
  clearTimeout(delivery)
  delivery = undefined
  const events = waiting.splice(0)
  if (events.length) post(events).catch(() => {})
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
  delivery ??= window.setTimeout(deliverEvents, 1000)
}

export const trackError = ({ err }: { err: string }) => trackEvent(errorReport, { err, url: location.href })

document.addEventListener('visibilitychange', () => document.hidden && deliverEvents())
window.addEventListener('pagehide', deliverEvents)
