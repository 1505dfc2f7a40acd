import { onUncovered, useDeadline, usePageTimers } from '@/frame/page'

/** Milliseconds after a deadline by which the server has acted on it, though its clock may differ from the phone's. */
const serverDelay = 5000

/** Settles once the server has acted on a deadline that has passed. An order that is loaded earlier may still read unpaid. */
export const afterDeadline = (deadline: number) =>
  new Promise<void>(resolve => setTimeout(resolve, Math.min(0, deadline - Date.now()) + serverDelay))

/**
 * The time left to a deadline of an order. Whether the order was paid or cancelled only its server knows: `ask` runs when
 * the page shows again after the host, and once the time has ended.
 */
export function useOrderDeadline(endsAt: () => number | undefined, ask: () => unknown) {
  const { after } = usePageTimers()
  onUncovered(ask)
  return useDeadline(endsAt, () => after(serverDelay, ask))
}
