/**
 * For `mousedown` of a button beside a field, which keeps the focus until the tap ends. A word that the keyboard is still
 * composing counts as typed: without a `compositionend` it wouldn't be in the field's model.
 */
export function keepFocus(event: Event) {
  event.preventDefault()
  document.activeElement?.dispatchEvent(new Event('compositionend'))
}

/**
 * For `click` of the button that empties the field before it. It is done as by a key: the keyboard of an iPhone that is
 * still composing puts nothing more into a field that the program has emptied.
 */
export function emptyField({ currentTarget }: Event) {
  const field = currentTarget instanceof Element && currentTarget.previousElementSibling
  if (!(field instanceof HTMLInputElement)) return
  // A screen reader's click takes the focus from it first.
  field.focus()
  field.select()
  document.execCommand('delete')
}
