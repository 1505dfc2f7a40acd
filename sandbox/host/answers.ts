import type { HostAnswers } from '@/frame/host'
import { ask } from './panel'

/** Answers the operation itself. Android hears only what is answered before the operation returns. */
export type Reply = (answer: string) => void

/** A method's type, so that each operation may say which values it relies on the page to send. */
export type Operation = { play(reply: Reply, ...values: unknown[]): void }['play']

/** Calls what the page installed for a later answer, as both apps do. */
export function tell<Slot extends keyof HostAnswers>(slot: Slot, answer: HostAnswers[Slot]) {
  window.bridge[slot]?.(typeof answer === 'object' ? JSON.stringify(answer) : String(answer))
}

/** Asks, and tells the page what was chosen. Apps keep a choice without answer to themselves. */
export async function askAndTell<Slot extends keyof HostAnswers>(
  slot: Slot,
  title: string,
  choices: Record<string, HostAnswers[Slot] | undefined>,
  note?: string,
) {
  const chosen = await ask(title, choices, note)
  if (chosen !== undefined) tell(slot, chosen)
}
