import { watch } from 'vue'
import { getUserInfo, isLoggedIn } from '../session'

/** Gives the account's number to a form that begins with it: at once, or when a login or a loaded profile brings it. */
export const useAccountMobile = (take: (mobile: string) => void) =>
  watch(
    () => (isLoggedIn() && getUserInfo().mobile) || '',
    mobile => mobile && take(mobile),
    // At once: a submit that finds a login goes on to read the form.
    { immediate: true, flush: 'sync' },
  )
