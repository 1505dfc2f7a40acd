/*
 * Checks that `useAccountMobile` notices a login written straight to `localStorage` once
 * `requireLogin` finds it, and hands over the numeric mobile as text before that call returns.
 */
import { expect, test, vi } from 'vitest'
import { effectScope } from 'vue'
import { requireLogin } from '../page'
import { useAccountMobile } from './account-mobile'

test('a tap that finds a login which the host stored without a word finds the number in the form, too', () => {
  const take = vi.fn()
  const scope = effectScope()
  scope.run(() => useAccountMobile(take))
  localStorage.setItem('user', '{"uid":1,"mobile":13800000001}')
  localStorage.setItem('token', 'token-of-rider')

  expect(requireLogin()).toBe(true)
  expect(take).toHaveBeenCalledExactlyOnceWith('13800000001')
  scope.stop()
})
