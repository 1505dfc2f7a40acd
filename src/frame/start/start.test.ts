/*
 * Starts the program on fake timers with a host that gives no answer, then plays the late answers
 * by hand through `window.bridge`. It is one long test because each step needs the state that the
 * one before left on `window` and in localStorage.
 */
import { expect, test, vi } from 'vitest'
import { nextTick } from 'vue'
import { createMemoryHistory, createRouter } from 'vue-router'

// What surrounds the page is read once, when the program loads.
Object.defineProperty(navigator, 'userAgent', { value: 'Android norvala/android' })
/**
 * A static import would be hoisted above the line that sets the user agent, and the program would
 * load without it.
 */
const { startWhenLoaded } = await import('./start')

test('a silent host delays the start by 3 seconds, and its late answer still counts; pages start anew for another reader', async () => {
  window.NativeCall = { getUserData: () => null }
  document.body.append(Object.assign(document.createElement('div'), { id: 'app' }))
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/', component: { render: () => null } }],
  })
  vi.useFakeTimers()

  startWhenLoaded(router)
  // 2990 and then 3010 ms lie on either side of the 3000 ms of `patience`.
  await vi.advanceTimersByTimeAsync(2990)
  expect(window.$vueApp).toBeUndefined()
  await vi.advanceTimersByTimeAsync(20)
  expect(window.$vueApp).toBeDefined()

  window.bridge.getUserDataCallback?.('{"uid":7,"token":"late"}')
  expect(localStorage.getItem('token')).toBe('late')

  const reload = vi.spyOn(location, 'reload').mockReturnValue()
  // The token differs but the uid is still 7, so this is the same reader; uid 8 below is another.
  window.bridge.getUserDataCallback?.('{"uid":7,"token":"renewed"}')
  expect(reload).not.toHaveBeenCalled()
  window.bridge.getUserDataCallback?.('{"uid":8,"token":"other"}')
  expect(reload).toHaveBeenCalledOnce()
  // No tap counts any more.
  document.dispatchEvent(new Event('visibilitychange'))
  await nextTick()
  expect(document.querySelector('.mask')).not.toBeNull()
})
