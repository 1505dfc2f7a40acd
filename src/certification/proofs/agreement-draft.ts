import { reactive } from 'vue'
import { handOver } from '@/frame/page'
import { read } from '@/frame/server'

/**
 * A form of texts that survives the way to an agreement and back. It holds personal data, so it is stored only
 * by `save`, just before an agreement opens. `restore` says whether the return uses the draft up ("take") or not.
 */
export function useAgreementDraft<Form extends Record<string, string>>(
  key: string,
  empty: Form,
  restore: 'take' | 'peek',
) {
  const draft = handOver(key, read.record)
  const stored = draft[restore]() ?? {}
  const kept = Object.keys(empty).map(name => [name, read.text(stored[name])])
  const form = reactive<Form>({ ...empty, ...Object.fromEntries(kept) })
  return { form, save: () => draft.give({ ...form, time: Date.now() }) }
}
