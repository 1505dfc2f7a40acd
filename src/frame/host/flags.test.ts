import { expect, test, vi } from 'vitest'
import { readFlags } from './flags'

test('the host has the last word on which app it is', () => {
  expect(readFlags('norvala/android', 'https://m.host/').isvelornweb).toBe(true)
  vi.stubGlobal('isvelornweb', false)
  expect(readFlags('norvala/android', 'https://m.host/').isvelornweb).toBe(false)
})
