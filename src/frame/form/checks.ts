/** When `fails` is truthy the reader is told `complaint`; `react` is for a refusal that is tracked. */
export type Check = [fails: unknown, complaint: string, react?: () => void]

/** The complaint of the first check that fails, for `check` of `useSubmit`. Empty when all pass. */
export function firstComplaint(checks: Check[]) {
  const [, complaint = '', react] = checks.find(([fails]) => fails) ?? []
  react?.()
  return complaint
}
