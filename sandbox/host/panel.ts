/*
 * Draws the host's own sheets and messages over a page. Both ask and notice hand their content to
 * layer, which puts it in a shadow root and appends that to the phone's screen, or to the page's
 * root element when no phone is around it. A sheet stays until a button is pressed, while a notice
 * removes itself.
 */
import { element } from './element'
import { screen } from './screen'

/**
 * The bare selectors stay inside the shadow root. The rule with :not(button) matches the button
 * right after the texts, so the first choice given is the highlighted one.
 */
const look = `
  .cover { position: fixed; z-index: 9999; inset: 0; display: flex; flex-direction: column; justify-content: flex-end; align-items: center; background: rgba(0, 0, 0, .45); animation: appear .15s }
  .sheet { box-sizing: border-box; width: 100%; max-width: 375px; padding: 20px 16px 28px; border-radius: 16px 16px 0 0; background: #fff; color: #1f2329; text-align: center }
  h2 { margin: 0; font-size: 17px }
  p { margin: 4px 0 0; color: #6e7582; font-size: 13px; overflow-wrap: anywhere }
  button { display: block; width: 100%; height: 46px; margin-top: 10px; border: 0; border-radius: 23px; background: #f1f3f6; color: inherit; font: inherit; cursor: pointer }
  :not(button) + button { margin-top: 18px; background: #2f6fd6; color: #fff }
  .notice { position: fixed; z-index: 9999; top: 40%; left: 50%; max-width: 300px; padding: 10px 18px; border-radius: 20px; transform: translateX(-50%); pointer-events: none; text-align: center; overflow-wrap: anywhere; background: rgba(31, 35, 41, .88); color: #fff; animation: appear .15s }
  img { display: block; max-width: 220px; max-height: 220px; margin: 8px auto 4px; border-radius: 8px }
  @keyframes appear { from { opacity: 0 } }
`

/** Lays something of the host over the page, out of reach of the page's styles. */
export function layer(style: string, ...content: Node[]) {
  // The hyphen makes it a valid custom element name, which attachShadow accepts even unregistered.
  const host = document.createElement('stand-in-host')
  // Inherited by the content, as fonts pass through the shadow boundary.
  host.style.font = '15px/1.5 -apple-system, "PingFang SC", "Noto Sans CJK SC", sans-serif'
  host.attachShadow({ mode: 'open' }).append(element('style', { textContent: style }), ...content)
  screen.append(host)
  return host
}

/** Asks the person at the phone. Each choice is a button; gives what the chosen one stands for. */
export const ask = <Value>(title: string, choices: Record<string, Value>, note = '') =>
  new Promise<Value>(resolve => {
    const buttons = Object.entries(choices).map(([textContent, value]) =>
      element('button', {
        textContent,
        onclick() {
          // Assigned further down, but before a click can happen.
          panel.remove()
          resolve(value)
        },
      }),
    )
    const texts = [element('h2', { textContent: title }), ...(note ? [element('p', { textContent: note })] : [])]
    const panel = layer(
      look,
      element('div', { className: 'cover' }, element('div', { className: 'sheet' }, ...texts, ...buttons)),
    )
  })

/** A short message, maybe with a picture, that goes by itself. */
export function notice(text: string, picture?: string) {
  const shown = layer(
    look,
    element('div', { className: 'notice' }, text, ...(picture ? [element('img', { src: picture, alt: '' })] : [])),
  )
  // Each notice has its own layer and timer, so a second one doesn't shorten the first.
  setTimeout(() => shown.remove(), 2000)
}
