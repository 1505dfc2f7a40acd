import { reactive, watch } from 'vue'
import { useRoute } from 'vue-router'
import { ownDrafts, readStored, store } from '../session'
import { visitKey } from './page-key'

const kindOf = (value: unknown) => (Array.isArray(value) ? 'list' : typeof value)

interface Options {
  /** The shop, order or task that the form is about. Another owner's draft is ignored. */
  owner?: string | number
}

/** A reader's form whose values outlast the page, for a way over a picker, the login or an agreement and back. */
export function useDraft<Form extends object>(key: string, empty: Form, { owner = '' }: Options = {}) {
  const draftOwner = String(owner)
  const stored = readStored(ownDrafts, key)
  const isOwn = (stored.draftOwner ?? '') === draftOwner
  const kept = Object.entries(empty)
    .filter(
      ([name, value]) => isOwn && stored[name] != null && (value == null || kindOf(stored[name]) === kindOf(value)),
    )
    .map(([name]) => [name, stored[name]])

  const form = reactive<Form>({ ...empty, ...Object.fromEntries(kept) })
  // At once: the change may be the last thing that the page does.
  watch(form, () => store(ownDrafts, key, { ...form, draftOwner }), { flush: 'sync' })

  return {
    form,
    isRestored: kept.length > 0,
    /** Forgets the stored draft. The values stay on the page. */
    discard: () => ownDrafts.removeItem(key),
  }
}

/**
 * For a form that begins anew at each visit of its page. A way over another page and back finds its values again, and so
 * does a reload: phones end a page in the background. `discard` them once they are sent.
 */
export const useKeptForm = <Form extends object>(key: string, empty: Form) =>
  useDraft(`${key} ${visitKey()}`, empty, { owner: useRoute().path })
