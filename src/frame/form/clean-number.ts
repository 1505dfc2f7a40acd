/** Blanks, brackets, hyphens, and marks that can't be seen. A dot before one or two digits is a price's or a date's. */
const separators = /[\s()\-\u00ad\u200b-\u2015\u202a-\u202e\u2060-\u206f\u2212]|[.·](?=\d{3})/g
const mobileOrIdentity = /^(1\d{10}|\d{17}[\dx])$/i

/**
 * For `beforeinput` of a field: a mobile or identity number that is pasted, or put in by the keyboard, comes without
 * separators and "+86". They would cost it its last digits where the field has a `maxlength`.
 */
export function cleanNumber(event: InputEvent) {
  const copied = event.data ?? ''
  // Chinese keyboards also write digits, "+" and brackets as wide as characters.
  const number = copied
    .normalize('NFKC')
    .replace(separators, '')
    .replace(/^(\+|00)?86(?=1\d{10}$)/, '')
  // A keyboard can't be kept from composing: the number would stand there twice.
  if (!event.cancelable || number === copied || !mobileOrIdentity.test(number)) return
  event.preventDefault()
  document.execCommand('insertText', false, number)
}
