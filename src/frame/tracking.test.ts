import { expect, test, vi } from 'vitest'
import { trackEvent } from './tracking'

test('what waits is sent before the host closes the view, by a request that outlives it', async () => {
  Object.defineProperty(navigator, 'userAgent', { value: 'Android norvala/android' })
  const { AppCall } = await import('./host')
  Object.defineProperty(Request.prototype, 'keepalive', { value: false })
  const send = vi.spyOn(window, 'fetch').mockResolvedValue(new Response())
  const close = vi.fn()
  window.NativeCall = { close }
  localStorage.setItem('token', 'own')

  trackEvent('S_00000000000126', { order_num: '7' })
  AppCall.close()
  expect(send).toHaveBeenCalledExactlyOnceWith('/api/web/trackEvent', {
    method: 'POST',
    keepalive: true,
    headers: { 'Content-Type': 'application/json', token: 'own' },
    body: expect.stringMatching(/^{"events":\[{"eventId":"S_00000000000126","params":{"order_num":"7"},"time":\d+}]}$/),
  })
  expect(close).toHaveBeenCalledAfter(send)
})
