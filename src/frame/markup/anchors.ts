import { scrollToPlace } from '../page/scroll-to-place'

const hashOf = (place = '') => new URL(`#${place}`, location.href).hash

/** A tap on markup: a link such as "#two" scrolls to its place there, or to the beginning. As an address it would leave the page. */
export function followAnchor(event: MouseEvent) {
  const { target, currentTarget: markup } = event
  const link = target instanceof Element && target.closest<HTMLAnchorElement>('a[href^="#"]')
  if (!link || !(markup instanceof Element)) return
  event.preventDefault()
  const places = [...markup.querySelectorAll<HTMLElement>('[data-place]')]
  const place = places.find(({ dataset }) => hashOf(dataset.place) === link.hash)
  scrollToPlace(place ?? markup)
}
