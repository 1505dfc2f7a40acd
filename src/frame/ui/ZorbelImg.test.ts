/*
 * Checks which address the drawn picture carries when props change or loading fails. Nothing is
 * really loaded: errors are dispatched by hand.
 */
import { expect, test, vi } from 'vitest'
import { createApp, h, nextTick, ref } from 'vue'
import ZorbelImg from './ZorbelImg.vue'

// Each element counts as near the screen at once, so the lazy path runs without an observer.
vi.mock('./near-screen', () => ({
  whenNearScreen(_: Element, react: () => void) {
    react()
    return () => {}
  },
}))

test('a lazy address that comes after mounting is loaded', async () => {
  const vlazy = ref<string>()
  const place = document.createElement('div')
  createApp({ render: () => h(ZorbelImg, { vlazy: vlazy.value }) }).mount(place)
  // Lets a tick pass while `vlazy` is undefined, so that the address arrives as an update and not
  // with the mounting.
  await nextTick()
  vlazy.value = '/late.png'
  await nextTick()
  expect(place.querySelector('img')?.getAttribute('src')).toBe('/late.png')
})

test('a picture that fails gives way to the fallback, a failing fallback to nothing, until there is another picture', async () => {
  const src = ref('/gone.png')
  const place = document.createElement('div')
  createApp({ render: () => h(ZorbelImg, { src: src.value, fallback: '/fallback.png' }) }).mount(place)
  const shown = () => place.querySelector('img')?.getAttribute('src')
  const fail = () => {
    place.querySelector('img')?.dispatchEvent(new Event('error'))
    return nextTick()
  }

  await fail()
  expect(shown()).toBe('/fallback.png')
  await fail()
  // The second failure ends at an inline picture, which needs no request.
  expect(shown()).toMatch(/^data:/)

  // A new address must also clear the failures remembered from the old one.
  src.value = '/other.png'
  await nextTick()
  expect(shown()).toBe('/other.png')
})
