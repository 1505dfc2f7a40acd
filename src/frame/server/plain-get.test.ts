/*
 * Checks plainGet against a stubbed fetch: silence and a 503 reject, JSON comes back parsed even
 * with a 404, and an error page that isn't JSON gives undefined. The stubs are taken back as each
 * test finishes.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { plainGet } from './plain-get'

test('a document whose server stays silent fails, and one that comes leaves no timer behind', async () => {
  vi.useFakeTimers()
  vi.stubGlobal('fetch', () => new Promise(() => {}))
  onTestFinished(() => void vi.useRealTimers().unstubAllGlobals())

  // The catch is attached before the clock moves, so the rejection is handled when it comes.
  const failure = plainGet('/agreement.html').catch(String)
  await vi.runAllTimersAsync()
  expect(await failure).toContain('no answer')

  vi.stubGlobal('fetch', async () => new Response('<p>正文</p>'))
  expect(await plainGet('/agreement.html')).toBe('<p>正文</p>')
  expect(vi.getTimerCount()).toBe(0)
})

test.each([
  [503, '{"code":500,"msg":"系统繁忙"}', 'no answer'],
  [404, '{"code":404,"msg":"已删除"}', { code: 404, msg: '已删除' }],
  [404, '<h1>Not Found</h1>', undefined],
])('HTTP %i with %s', async (status, body, answer) => {
  vi.stubGlobal('fetch', async () => new Response(body, { status }))
  onTestFinished(() => void vi.unstubAllGlobals())
  expect(await plainGet('/article').catch((failure: Error) => failure.message)).toEqual(answer)
})
