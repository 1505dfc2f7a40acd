import { expect, onTestFinished, test, vi } from 'vitest'
import { plainGet } from './plain-get'

test('a document whose server stays silent fails, and one that comes leaves no timer behind', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', () => new Promise(() => {}))
  onTestFinished(() => void vi.useRealTimers().unstubAllGlobals())

  const failure = plainGet('/agreement.html').catch(String)
  await vi.runAllTimersAsync()
  expect(await failure).toContain('no answer')

  vi.stubGlobal('fetch', async () => new Response('<p>正文</p>'))
  expect(await plainGet('/agreement.html')).toBe('<p>正文</p>')
  expect(vi.getTimerCount()).toBe(0)
})
