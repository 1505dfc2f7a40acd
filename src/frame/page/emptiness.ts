import { CallFailure, noConnection } from '../server'
import { toast } from '../ui/toast'

/** Why there is nothing to show: an empty-state word, and the server's message when it refused. */
export interface Emptiness {
  word: string
  tip?: string
}

/** Other failures than those of a call, such as a missing location, show as a lost connection. */
export function emptinessOf(failure: unknown): Emptiness {
  if (failure instanceof CallFailure) return { word: failure.word, tip: failure.message }
  console.error(failure)
  return { word: 'mesnetworktimeerror' }
}

/** A failed refresh leaves the old content on the page, so it is told by a toast. */
export const tellFailedRefresh = (failure: unknown) => toast(emptinessOf(failure).tip || noConnection)
