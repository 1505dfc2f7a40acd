import { expect, onTestFinished, test, vi } from 'vitest'
import { plainGet } from './plain-get'

test('a document whose server stays silent fails, so that its page stops waiting', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', () => new Promise(() => {}))
  onTestFinished(() => void vi.useRealTimers().unstubAllGlobals())

  const failure = plainGet('/agreement.html').catch(String)
  await vi.runAllTimersAsync()
  expect(await failure).toContain('no answer')
})
