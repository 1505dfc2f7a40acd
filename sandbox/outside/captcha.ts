/*
 * Puts a slide-to-verify control on the page and offers it as `window.NoCaptcha`. The elements are
 * created once for the module, so a further `init` moves the same slider and replaces its
 * handlers. `init` only places it: the label appears once `reset` or `upLang` has run. A drag that
 * reaches the end reports fixed values through the callback, and the slider then stays locked
 * until `reset`.
 */
import { element } from '../host/element'

interface Options {
  renderTo: string
  callback: (slide: { code: number; csessionid: string; sig: string }) => void
}

const look = `
  .slider { position: relative; height: 48px; border-radius: 24px; overflow: hidden; background: #eceef2; color: #6e7582; font-size: 14px; line-height: 48px; text-align: center; user-select: none }
  .slider-done { position: absolute; top: 0; left: 0; height: 100%; border-radius: 24px; background: #3cb878 }
  .slider-text { position: relative }
  .slider-button { position: absolute; top: 2px; left: 2px; width: 44px; height: 44px; border-radius: 22px; background: #fff; box-shadow: 0 1px 5px rgba(0, 0, 0, .2); color: #1f2329; font-size: 26px; line-height: 40px; touch-action: none; cursor: grab }
  .slider.passed { color: #fff }
  .slider.passed .slider-button { color: #1f9d55; font-size: 20px; line-height: 44px }
`

const texts: Record<string, string> = { LOADING: 'Loading', SLIDER_LABEL: 'Slide to the end', CHECK_Y: 'Verified' }
const words = element('span', { className: 'slider-text' })
const done = element('div', { className: 'slider-done' })
const button = element('div', { className: 'slider-button' })
const slider = element('div', { className: 'slider' }, done, words, button)

/**
 * The free distance, less a margin of 2 pixels on both sides: a 300 pixel slider with its 44 pixel
 * button leaves 252. It is measured at each use, as the width depends on the layout.
 */
const way = () => slider.clientWidth - button.clientWidth - 4

function moveTo(distance: number) {
  button.style.transform = `translateX(${distance}px)`
  // The extra 48 is the button plus both margins, so at 252 the fill covers all 300 pixels.
  done.style.width = distance ? `${distance + 48}px` : '0'
}

function reset() {
  slider.classList.remove('passed')
  button.textContent = '›'
  words.textContent = texts.SLIDER_LABEL
  moveTo(0)
}

/** A slider captcha that takes whoever reaches the end for a human. */
const captcha = {
  init({ renderTo, callback }: Options) {
    let from: number | undefined
    button.onpointerdown = event => {
      if (slider.classList.contains('passed')) return
      from = event.clientX
      // Keeps the moves coming to the button when the finger leaves it.
      button.setPointerCapture(event.pointerId)
    }
    button.onpointermove = event => {
      if (from === undefined) return
      const distance = Math.min(way(), Math.max(0, event.clientX - from))
      moveTo(distance)
      if (distance < way()) return
      // Ends the drag before the callback, so further moves cannot report a second time.
      from = undefined
      slider.classList.add('passed')
      button.textContent = '✓'
      words.textContent = texts.CHECK_Y
      callback({ code: 0, csessionid: 'stand-in-session', sig: 'stand-in-signature' })
    }
    button.onpointerup = button.onpointercancel = () => {
      // After a pass `from` is already undefined, so letting go leaves the button at the end.
      if (from !== undefined) moveTo(0)
      from = undefined
    }
    document.querySelector(renderTo)?.replaceChildren(element('style', { textContent: look }), slider)
    return { reset }
  },
  setEnabled: (enabled: boolean) => slider.toggleAttribute('inert', !enabled),
  upLang(_: string, own: Record<string, string>) {
    // Overwrites only the given keys; the others keep their defaults.
    Object.assign(texts, own)
    words.textContent = texts.SLIDER_LABEL
  },
}

Object.assign(window, { NoCaptcha: captcha })
