/**
 * For `mousedown` of a button beside a field, which keeps the focus until the tap ends. A word that the keyboard is still
 * composing counts as typed: without a `compositionend` it wouldn't be in the field's model.
 */
export function keepFocus(event: Event) {
  event.preventDefault()
  document.activeElement?.dispatchEvent(new Event('compositionend'))
}
