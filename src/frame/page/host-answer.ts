import { installAnswer, type HostAnswers } from '../host'
import { whilePageOpen } from './page-life'

/**
 * Call what it gives just before the operation that the host answers on the slot.
 * Slots are never removed: an answer that comes after the page was left finds nobody.
 */
export function useHostAnswer() {
  let visit: object | undefined = {}
  whilePageOpen(() => {
    visit ??= {}
    return () => (visit = undefined)
  })

  return function expectAnswer<Slot extends keyof HostAnswers>(slot: Slot, react: (answer: HostAnswers[Slot]) => void) {
    const expectedIn = visit
    installAnswer(slot, answer => visit === expectedIn && react(answer))
  }
}
