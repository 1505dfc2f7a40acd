/*
 * Checks how waiting events leave the page: by `fetch` with `keepalive`, or through
 * `XMLHttpRequest` when that is rejected. Neither test waits for the one-second timer: the first
 * empties the queue through `AppCall.close`, the second by calling `deliverEvents`.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { deliverEvents, trackEvent } from './tracking'

afterEach(() => void vi.restoreAllMocks())

test('what waits is sent before the host closes the view, by a request that outlives it', async () => {
  Object.defineProperty(navigator, 'userAgent', { value: 'Android norvala/android' })
  // Imported here and not at the top, so that the user agent is already set when the host module
  // loads.
  const { AppCall } = await import('./host')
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
  // A request begun after the view has closed might never go out, so the order counts as well as
  // the call.
  expect(close).toHaveBeenCalledAfter(send)
})

test('a web view that refuses such a request at another origin sends an ordinary one', async () => {
  vi.spyOn(window, 'fetch').mockRejectedValue(new TypeError('Failed to fetch'))
  // The fallback `callByName` ends here; the stub keeps the request from going out.
  const send = vi.spyOn(XMLHttpRequest.prototype, 'send').mockReturnValue()
  trackEvent('P_1')
  deliverEvents()
  await vi.waitFor(() => expect(send).toHaveBeenCalledExactlyOnceWith(expect.stringContaining('P_1')))
})
