/*
 * Checks that `isvelornweb` follows the flag already on `window`, whichever package name the agent
 * text carries.
 */
import { expect, test, vi } from 'vitest'
import { readFlags } from './flags'

test('only the host tells that it is this app and not its parent', () => {
  expect(readFlags('norvala/android package=com.velorn.rider', 'https://m.host/').isvelornweb).toBe(false)
  vi.stubGlobal('isvelornweb', true)
  expect(readFlags('norvala/android package=com.norvala', 'https://m.host/').isvelornweb).toBe(true)
})
