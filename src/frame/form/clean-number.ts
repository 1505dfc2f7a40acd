/** What stands between the digits of a copied number. iPhones put marks for the direction of writing around it. */
const separators = /[\s\-\u202a-\u202e]/g
const mobileOrIdentity = /^(1\d{10}|\d{17}[\dx])$/i

/**
 * For `beforeinput` of a field: a mobile or identity number that is pasted, or put in by the keyboard, comes without
 * blanks, hyphens and "+86". They would cost it its last digits where the field has a `maxlength`.
 */
export function cleanNumber(event: InputEvent) {
  const copied = event.data ?? ''
  const number = copied.replace(separators, '').replace(/^\+?86(?=1\d{10}$)/, '')
  // A keyboard can't be kept from composing: the number would stand there twice.
  if (!event.cancelable || number === copied || !mobileOrIdentity.test(number)) return
  event.preventDefault()
  document.execCommand('insertText', false, number)
}
