import { dial, useSubmit } from '@/frame/page'
import { CallFailure } from '@/frame/server'

type Steps = Pick<NonNullable<Parameters<typeof useSubmit<[], string>>[1]>, 'may' | 'check' | 'mask' | 'failure'>

/** Orders carry a dealer's number masked. This asks for the real one and dials it; an empty number is a failure. */
export function useDialDecrypted(decrypt: () => Promise<string>, steps: Steps = {}) {
  async function fetchNumber() {
    const number = await decrypt()
    if (!number) throw new CallFailure({ code: 0 }, 'common')
    return number
  }
  return useSubmit(fetchNumber, { ...steps, done: dial })
}
