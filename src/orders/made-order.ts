import { goTo, useKeptForm } from '@/frame/page'
import { CallFailure } from '@/frame/server'

/**
 * The order that this visit of a page has made. A phone may end the page while the rider pays, and open it again: then it
 * leads to the order, and doesn't sell the same once more.
 */
export function useMadeOrder() {
  /** `page` is the order's address. */
  const { form: made } = useKeptForm('madeOrder', { page: '' })
  const wasMade = made.page !== ''
  const openOrder = () => goTo(made.page, { replace: true })

  /** Loads what the page sells. Where that was sold already, it shows nothing of it; a lost way is tried again by a tap. */
  async function unlessMade<Offer>(load: () => Promise<Offer>) {
    if (!wasMade) return load()
    await openOrder()
    throw new CallFailure({}, 'mesnetworktimeerror')
  }

  return { made, wasMade, openOrder, unlessMade }
}
