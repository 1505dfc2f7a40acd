/** The world outside may never answer: after a while that counts as a failure. */
export const inTime = <Value>(answer: Promise<Value>, failure: unknown, patience = 10_000): Promise<Value> =>
  Promise.race([answer, new Promise<never>((_, reject) => setTimeout(reject, patience, failure))])
