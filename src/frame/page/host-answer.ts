import { installAnswer, type HostAnswers } from '../host'
import { useVisit } from './page-life'

/**
 * Call the returned function just before the operation that the host answers on the slot.
 * A page that was left ignores late answers, and can't take a slot from the page that is open.
 */
export function useHostAnswer() {
  const markVisit = useVisit()

  return function expectAnswer<Slot extends keyof HostAnswers>(slot: Slot, react: (answer: HostAnswers[Slot]) => void) {
    const hasStayed = markVisit()
    if (hasStayed()) installAnswer(slot, answer => hasStayed() && react(answer))
  }
}
