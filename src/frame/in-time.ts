/** The world outside may never answer: after a while that counts as a failure. */
export function inTime<Value>(answer: Promise<Value>, failure: unknown, patience = 10_000): Promise<Value> {
  let timer: ReturnType<typeof setTimeout>
  const late = new Promise<never>((_, reject) => (timer = setTimeout(reject, patience, failure)))
  // A timer that waits on holds its error, and by that the whole page in which the error was made.
  return Promise.race([answer, late]).finally(() => clearTimeout(timer))
}
